/**
 * Options shared by all stacks: no header, and cards as high as the window. In a browser, cards would otherwise grow
 * with their lists, which would then render every row.
 */
export const fullScreen = { headerShown: false, cardStyle: { flex: 1 } };
