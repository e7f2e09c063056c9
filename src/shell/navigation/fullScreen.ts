/**
 * How the screens of every stack stand: without a header, and as high as the window. In a browser a card would grow
 * with its list, which then draws all its rows and lets the page scroll.
 */
export const fullScreen = { headerShown: false, cardStyle: { flex: 1 } };
