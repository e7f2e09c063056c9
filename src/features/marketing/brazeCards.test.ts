import { recorded } from '#/platform/browser/recorded';
import { CustomStore } from '#/shell/store/store';
import { setMarketingId } from '#/state/appStateSlice';
import { loadContentCards } from './brazeApi';
import { type BrazeClassicContentCard, filterContentCards } from './brazeContentCard';
import { brazeContentCardsSelectors, updateContentCards } from './brazeSlice';

const card = (id: string, position: string, more: object = {}): BrazeClassicContentCard => ({
  id,
  created: 0,
  expiresAt: 0,
  viewed: true,
  clicked: false,
  pinned: false,
  dismissed: false,
  dismissible: true,
  url: null,
  openURLInWebView: false,
  isControl: false,
  extras: { position },
  type: 'Classic',
  title: id,
  cardDescription: '',
  ...more,
});

test.each([
  ['no cards', [], undefined, []],
  [
    'each card in its place',
    [card('a', 'IBX'), card('b', 'FTR'), card('c', 'IBX'), card('d', '')],
    'b',
    ['a', 'c'],
  ],
  ['a card without a picture', [card('a', 'IBX', { image: null, domain: null })], undefined, ['a']],
  [
    'a first featured card of another kind',
    [card('a', 'FTR', { type: 'Banner' }), card('b', 'FTR')],
    undefined,
    [],
  ],
  [
    'an inbox card of another kind',
    [card('a', 'IBX'), card('b', 'IBX', { type: 'Captioned' })],
    undefined,
    [],
  ],
  ['an extra that is no text', [card('a', 'IBX', { extras: { position: 'IBX', size: 3 } })], undefined, []],
  ['cards that are none', [null, 'card', {}], undefined, []],
])('%s', (_name, cards, featured, inbox) => {
  const sorted = filterContentCards(cards);
  expect(sorted.featuredCard?.id).toBe(featured);
  expect(sorted.inboxCards.map(({ id }) => id)).toEqual(inbox);
});

describe('the store of cards', () => {
  const { dispatch, getState } = CustomStore;
  const answer = (cards: unknown) => {
    globalThis.__answers = { 'marketing.getContentCards': cards };
  };
  const fetchCards = () => dispatch(loadContentCards({ supressLoading: false }));
  const { featuredCardSelector, hasInboxNotificationSelector, inboxCardsSelector, loadingCardsSelector } =
    brazeContentCardsSelectors;
  afterAll(async () => {
    globalThis.__answers = undefined;
    // The store notifies its subscribers of the last change with the next frame.
    await new Promise((resolve) => requestAnimationFrame(resolve));
  });

  test('keeps the last cards when the service fails, and removes those that it no longer has', async () => {
    expect(hasInboxNotificationSelector(getState())).toBeUndefined();
    answer([card('offer', 'FTR'), card('news', 'IBX', { viewed: false })]);
    const request = fetchCards();
    expect(loadingCardsSelector(getState())).toBe(true);
    await request;
    expect(hasInboxNotificationSelector(getState())).toBe(true);

    jest.spyOn(console, 'warn').mockImplementation();
    answer(new Error('No connection'));
    await fetchCards();
    expect(loadingCardsSelector(getState())).toBe(false);
    expect(featuredCardSelector(getState())?.id).toBe('offer');

    answer([card('news', 'IBX')]);
    await fetchCards();
    expect(featuredCardSelector(getState())).toBeUndefined();
    expect(hasInboxNotificationSelector(getState())).toBe(false);
  });

  // The service keeps the last member that it was told, even after they have signed out.
  test.each([
    ['has no member yet', undefined, 'crm-1', ['news']],
    ['has the customer', 'crm-1', 'crm-1', ['news']],
    ['has another member', 'crm-1', 'crm-2', []],
    ['has a member, but does not know the customer', 'crm-1', undefined, []],
  ])('shows only their own cards to customers: the service %s', async (_case, member, crmId, shown) => {
    dispatch(setMarketingId(crmId));
    answer([card('news', 'IBX')]);
    Object.assign(globalThis.__answers ?? {}, { 'marketing.getUserId': member });
    await fetchCards();
    expect(inboxCardsSelector(getState())?.map(({ id }) => id)).toEqual(shown);
  });

  test('dismisses a card while the others stay visible', async () => {
    const news = card('news', 'IBX');
    answer([news]);
    await fetchCards();
    answer([]);
    const dismissal = dispatch(updateContentCards(news));
    expect(getState().brazeContentCards).toMatchObject({ updatingCards: true, loadingCards: false });
    await dismissal;

    expect(recorded).toContainEqual({ service: 'marketing', call: 'dismissCard', args: ['news'] });
    expect(inboxCardsSelector(getState())).toEqual([]);
    expect(getState().brazeContentCards.updatingCards).toBe(false);
  });
});
