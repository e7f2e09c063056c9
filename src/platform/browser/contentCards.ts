/*
 * Builds a fixed list of content cards when the module loads. Each entry gives only what sets it
 * apart, and card lays that over a common set of defaults.
 */
import { buildKeys } from '#/platform/settings';

/**
 * When the host isn't set, the address starts at /AppResources, which a browser looks up on the
 * page's own host.
 */
const pictures = `${process.env.EXPO_PUBLIC_CORE_ASSETS_HOST ?? ''}/AppResources/asset/mobile/staging`;

/** The marketing service's content cards for the browser, in the format of its SDK. */
export const contentCards = [
  card('family-night', 'FTR', {
    title: 'Family Night',
    cardDescription: 'Two large pizzas, garlic breadsticks and a drink: dinner for the whole table.',
    image: `${pictures}/MEALF10FM_400x400.jpg`,
    url: 'brevaro://deals/MEALF10FM',
    extras: { marquee_tag: 'This week', button_text: 'Build it' },
  }),
  card('zestor', 'IBX', {
    title: 'Pepperoni from crust to crust',
    cardDescription: 'Crisp at the edges, over mozzarella and marinara. Have you tried our Zestor’s pizza?',
    image: `${pictures}/PROD107PL_800x400.jpg`,
    url: 'brevaro://pizzas/CLSS001P%7CPROD107PL',
    extras: { button_text: 'Show me' },
  }),
  card('points', 'IBX', {
    title: 'Two points for every dollar',
    cardDescription: 'What your points are good for, and how long they last.',
    image: `${pictures}/lineup_800x400.jpg`,
    url: `${buildKeys.REWARDS_WEBSITE_URL}/faq/`,
    openURLInWebView: true,
    extras: { button_text: 'Read more', webview_title: 'Vell Rewards' },
  }),
  card('welcome', 'IBX', {
    title: 'Welcome to Brevaro',
    cardDescription: 'Good to have you here. News and offers will wait for you in this inbox.',
    image: `${pictures}/MEALS01UT_800x400.jpg`,
    viewed: true,
  }),
];

/**
 * A field left out keeps the default from card if there is one and is otherwise absent: the
 * welcome card has no url.
 */
type CardContent = {
  title: string;
  cardDescription: string;
  image?: string;
  url?: string;
  openURLInWebView?: boolean;
  viewed?: boolean;
  extras?: Record<string, string>;
};

/**
 * The content is spread after the defaults, so the welcome card ends with viewed true and the
 * others with false. The extras are taken out and merged separately, because spreading them with
 * the content would lose the position.
 */
function card(id: string, position: 'FTR' | 'IBX', { extras, ...content }: CardContent) {
  return {
    id,
    type: 'Classic',
    created: 1_767_225_600,
    expiresAt: -1,
    viewed: false,
    clicked: false,
    pinned: false,
    dismissed: false,
    dismissible: true,
    openURLInWebView: false,
    isControl: false,
    ...content,
    extras: { position, ...extras },
  };
}
