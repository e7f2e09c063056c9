import { expiringMember } from './stand-in/demoMember';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { cartAtService } from './support/openCart';

let road: Road;
afterEach(() => road.close());

/** Opens the rewards from the menu. They don't slide in, because a tap on one that still moves can miss it. */
async function openRewards(options?: Parameters<typeof openAtStore>[0]) {
  road = await openAtStore({ reducedMotion: 'reduce', ...options });
  await road.page.getByTestId('VellRewards Button').tap();
  return road;
}

const sweet = 'Free Donut Bites';

test('a guest sees the rewards for members, signs in, and redeems one', async () => {
  const { page, context, services } = await openRewards();
  await page.getByTestId('RewardsTeaserContainer').filter({ hasText: sweet }).getByText('75 PTS').waitFor();
  await page.getByTestId('VellRewardsFAQWebViewLink').tap();
  await page.getByLabel('close webview').tap();

  const pages = context.waitForEvent('page');
  await page.getByTestId('signInButton').tap();
  const signIn = await pages;
  await signIn.getByLabel('Email address').fill(expiringMember.email);
  await signIn.getByLabel('Password').fill(expiringMember.password);
  await signIn.getByRole('button', { name: 'Sign in' }).click();

  const points = page.getByTestId('PointsTotalText');
  await points.getByText('180').waitFor();
  await page.getByText(/^\d+ days until all your points expire!$/).waitFor();
  await page.getByText("You're 120 points away from earning a free Large Any Pizza™.").waitFor();
  await page.getByTestId('rewardItem').getByText('250 PTS').waitFor();

  // The offer needs a product. A second press in the meantime must not redeem another reward.
  const answer = services.holdAnswer('POST /carts/loyalty');
  await page.getByTestId('RedeemRewardButton2').tap();
  await page.getByTestId('RedeemRewardButton3').tap();
  answer();
  const donuts = page.getByTestId('Glazed Donut Holes-HalfCard');
  await donuts.waitFor();
  expect(services.requests('POST /carts/loyalty')).toHaveLength(1);
  await donuts.getByText('Add to Cart').tap();
  await page.getByTestId('CartButton').getByText('1 ITEM').waitFor();
  // The rewards stay visible while they are loaded again.
  services.slowDown('GET /account/rewards', 10_000, 1);
  await page.getByTestId('LineupScreenScrollView').getByLabel('Back').last().tap();

  await page.getByTestId(`rewardItemInCart-${sweet}`).waitFor({ timeout: 8_000 });
  await page.getByTestId('pointsInCart').getByText('75 IN CART').waitFor();
  await page.getByText("You're 195 points away").waitFor();
  const { cart } = await cartAtService(road);
  expect((await cart()).appliedLoyalty?.offers).toHaveLength(1);
  await page.getByLabel('Close', { exact: true }).tap();
  await page.getByTestId('CartButton').tap();
  await page.getByTestId('cartWrapperScrollView').getByText(sweet).waitFor();
});

test('a member is told when the cart refuses a reward, and when the points fail to load', async () => {
  const { page, services } = await openRewards({
    isMember: true,
    prepare: ({ services }) => {
      services.slowDown('GET /account/rewards', 1500, 1);
      services.fail('GET /account/points');
    },
  });
  await page.getByTestId('RewardsLoader').waitFor();
  // Without the points, the app can't say how far away a reward is.
  await page.getByText('Reload').waitFor();
  expect(await page.getByText('Up Next').count()).toBe(0);
  services.recover();
  await page.getByTestId('PointsTotalText').getByText('260').waitFor();

  services.fail('POST /carts/loyalty', { status: 422 });
  const redeem = page.getByTestId('RedeemRewardButton1');
  await redeem.tap();
  await page.getByText('There was an error redeeming this Reward.').waitFor();
  services.recover();
  await redeem.getByText('Get Started').waitFor();

  // Not a tap, because the error covers the button, and could catch it.
  await page.getByLabel('Close', { exact: true }).dispatchEvent('click');
  services.fail('GET /account/rewards');
  await page.getByTestId('VellRewards Button').tap();
  await page.getByText('There was an error loading your Rewards Points').waitFor();
  expect(await page.getByTestId('PointsTotalText').count()).toBe(0);
  await page.getByTestId('QuestionsTitle').waitFor();
});

test('a new member reads the messages, dismisses some, and follows one to a product', async () => {
  const { page, context } = await openRewards();
  const pages = context.waitForEvent('page');
  await page.getByTestId('JoinRewardsButton').tap();
  const join = await pages;
  const details = {
    'First name': 'Kim',
    'Last name': 'Doe',
    'Phone number': '9725550188',
    Password: 'pizza',
  };
  for (const [label, value] of Object.entries(details)) await join.getByLabel(label).fill(value);
  await join.getByLabel('Email address').fill('kim@example.com');
  await join.getByRole('button', { name: 'Create account' }).click();
  await page.getByTestId('PointsTotalText').getByText('0').waitFor();

  const inbox = page.getByRole('button', { name: 'Inbox' });
  await inbox.getByTestId('NotificationDot').waitFor();
  await inbox.tap();
  const message = (title: string) => page.getByTestId(title);
  await page.waitForFunction(() => globalThis.__recorded?.some(({ args }) => args[0] === 'zestor'));
  // This message opens a page inside the app, which leads back to the inbox.
  await page.getByLabel('Read more').tap();
  await page.frameLocator('iframe').getByText('How do I use them?').waitFor();
  await page.getByText('Return to Inbox').tap();
  const dismiss = (title: string) => message(title).getByLabel('Dismiss message').tap();
  await dismiss('Two points for every dollar');
  await message('Two points for every dollar').waitFor({ state: 'detached' });

  // All remaining messages have been seen.
  await page.getByTestId('RewardsInboxDismissButton').tap();
  await inbox.getByTestId('NotificationDot').waitFor({ state: 'detached' });

  // If the new list fails to load, the message stays and can be dismissed again.
  await inbox.tap();
  await message('Welcome to Brevaro').waitFor();
  await page.evaluate(() => (globalThis.__answers = { 'marketing.getContentCards': new Error('Offline') }));
  await dismiss('Welcome to Brevaro');
  await page.evaluate(() => (globalThis.__answers = {}));
  await dismiss('Welcome to Brevaro');
  await message('Welcome to Brevaro').waitFor({ state: 'detached' });

  await page.getByLabel('Show me').tap();
  await page.getByTestId('PizzaHeaderContainer').getByText('Zestor').waitFor();
  expect(context.pages()).toHaveLength(1);
});

test('messages that failed to load appear later, and one that leads out of the app can be followed again', async () => {
  const content = `__answers = { 'marketing.getContentCards': new Error('Offline') }`;
  const { page, context, services } = await openRewards({
    prepare: (closed) => closed.context.addInitScript({ content }),
  });
  await page.getByRole('button', { name: 'Inbox' }).tap();
  await page.getByText('Reload').waitFor();
  const message = { ...card, url: `${services.address}/faq/` };
  await page.evaluate((cards) => (globalThis.__answers = { 'marketing.getContentCards': cards }), [message]);
  // Its button has no text.
  const link = page.getByRole('button', { name: card.title });
  expect((await link.boundingBox())?.height).toBeGreaterThan(32);
  for (const pages of [2, 3]) {
    const opened = context.waitForEvent('page');
    await link.tap();
    await opened;
    expect(context.pages()).toHaveLength(pages);
  }
});

const card = {
  id: 'web-site',
  type: 'Classic',
  title: 'Have a look at our web site',
  cardDescription: '',
  created: 0,
  expiresAt: -1,
  viewed: false,
  clicked: false,
  pinned: false,
  dismissed: false,
  dismissible: true,
  openURLInWebView: false,
  isControl: false,
  extras: { position: 'IBX', button_text: '' },
};
