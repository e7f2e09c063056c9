import { pictureHost } from '../hosts';

export const loyaltyInfo166PointsExpires2030 = {
  availablePoints: 166,
  coupons: [],
  expirationDate: '2030-01-01',
  history: [
    earned('2022-01-28 15:19:52', 32, 166, '744186', 16.74, '4691 State Highway 121, The Colony, TX'),
    earned('2022-01-28 14:47:43', 60, 134, '311016', 30.98, '8005 Ohio Drive, Plano, TX'),
    earned('2022-01-28 13:06:14', 74, 74, '311016', 37.22, '8005 Ohio Drive, Plano, TX'),
  ],
  lockedPoints: 0,
  pendingPoints: 0,
  rewards: [
    reward(300, 1223, '1', 'Large Any Pizza&trade;', 'a Free Large Pizza', 'LZLOYALTY'),
    reward(200, 1358, '27', 'Medium 2-Top Pizza', 'a Free Medium 2 Topping Pizza', 'M2TLOYALTY'),
    reward(75, 1410, '31', 'Breadsticks', 'Free Breadsticks', 'qTzB'),
    reward(175, 2004, '55', '8 Piece Boneless Wings', 'a Free 8 Piece Boneless Wings', 'WbKe'),
  ],
};

function earned(
  time: string,
  points: number,
  balance: number,
  store: string,
  dollars: number,
  address: string,
) {
  const purchase = `${time.replace(/\D/g, '')}00017${store}`;
  return {
    availablePoints: balance,
    date: `${time} +0000 UTC`,
    description: `${points} punches earned for your $${dollars} purchase at ${store} - ${address} euid:${purchase}`,
    pending: false,
    points,
    storeNumber: store,
    subValue: dollars,
  };
}

function reward(points: number, id: number, key: string, name: string, what: string, code: string) {
  return {
    applicableAsLoyaltyRedemption: true,
    code,
    description: `Use ${points} Rewards Points for ${what}`,
    discountAmount: 0.01,
    discountChannel: 'all',
    id,
    key,
    name,
    points,
    redeemableId: id,
    redemptionExpiry: 120,
    image: `${pictureHost}/rewards/${id}.png`,
  };
}
