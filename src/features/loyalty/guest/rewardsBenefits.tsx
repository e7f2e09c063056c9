import { Cake, Diamond } from '#/ui/icons/benefitPictures';
import { StopWatch } from '#/ui/icons/timeGlyphs';

/** The benefits of a membership besides the rewards. */
export const rewardsBenefits = [
  {
    icon: 'StopWatch',
    title: 'Faster Checkout',
    body: 'Checkout fast by using favorite orders and more',
  },
  {
    icon: 'Diamond',
    title: 'Exclusive Offers',
    body: 'Keep an eye out for awesome deals and early access  to new items.',
  },
  {
    icon: 'Cake',
    title: 'Birthday Reward',
    body: 'Celebrate with a special reward on your birthday',
  },
];

export function iconSelector(key: string) {
  switch (key) {
    case 'StopWatch':
      return <StopWatch />;
    case 'Diamond':
      return <Diamond />;
    case 'Cake':
      return <Cake />;
    default:
      return undefined;
  }
}
