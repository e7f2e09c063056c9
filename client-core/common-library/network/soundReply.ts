import { snakeToCamel } from './keyCase';
import type { GuestAuthResponse } from './korvuApiRefresh';
import { removeNulls } from './removeNulls';
import { type RecordShape, soundPart } from './soundRecords';
import type { KorvuCartRecord } from '../model/cart';
import type { Customer, LoyaltyPoints, LoyaltyReward, PastOrder } from '../model/customer';
import type { GiftCardBalance, OrderStatusResponse } from '../model/order';
import type { PromotionDefinition } from '../model/promotion';
import type { Store } from '../model/store';
import { logError } from '../store/logError';
import type { MenuHubConfig } from '../store/menuHubConfig';

/** The records that replies contain. */
type Replies = {
  cart: KorvuCartRecord;
  coreConfig: MenuHubConfig;
  customer: Customer;
  giftCardBalance: GiftCardBalance;
  order: PastOrder;
  orderStatus: OrderStatusResponse;
  points: LoyaltyPoints;
  promotion: PromotionDefinition;
  reward: LoyaltyReward;
  store: Store;
  tokens: GuestAuthResponse;
};

const address = {
  may: {
    address1: 'text',
    address2: 'text',
    city: 'text',
    postalCode: 'text',
    state: 'text',
    zipCode: 'text',
  },
} satisfies RecordShape;
/** A missing amount counts as 0. */
const money = { may: { amount: 'number' } } satisfies RecordShape;
const step = { may: { status: 'text' } } satisfies RecordShape;
const names = { email: 'text', firstName: 'text', lastName: 'text' } as const;

const configuredProduct = {
  needs: { productCode: 'text' },
  may: {
    name: 'text',
    selectedModifiers: [
      {
        needs: { slotCode: 'text' },
        may: {
          name: 'text',
          modifiers: [
            {
              needs: { modifierCode: 'text', weight: { needs: { modifierWeightCode: 'text' } } },
              may: { name: 'text' },
            },
          ],
        },
      },
    ],
    variant: {
      may: {
        selectedOptionValues: [{ needs: { optionType: {}, optionValue: { may: { name: 'text' } } } }],
      },
    },
    variantCode: 'text',
  },
} satisfies RecordShape;

/** Also checks a store that was saved on the phone. */
export const storeShape: RecordShape<keyof Store> = {
  needs: { storeId: 'text', storeNumber: 'text' },
  may: {
    ...address.may,
    distance: { needs: { unit: 'text', value: 'text' } },
    hours: [{ needs: { days: ['number'], duration: 'text', intervalStartTime: 'text', occasionId: 'text' } }],
    latitude: 'text',
    longitude: 'text',
    metadata: { may: { tipPercentValues: ['text'] } },
    occasions: [{ needs: { occasionId: 'text' }, may: { minOrder: 'number', serviceTime: 'number' } }],
    paymentTypes: [{ needs: { occasions: ['text'], type: 'text' } }],
    phoneNumber: 'text',
    timezone: 'text',
  },
};

const shapes: { [Name in keyof Replies]: RecordShape<keyof Replies[Name]> } = {
  cart: {
    needs: { cartId: 'text', storeNumber: 'text' },
    may: {
      appliedLoyalty: { may: { offers: [{ needs: { loyaltyRewardId: 'text', metricValue: 'number' } }] } },
      appliedPromotions: [{ may: { code: 'text', name: 'text' } }],
      orderabilityConflicts: [{ may: { message: 'text' } }],
      recipient: { may: { ...names, cartDeliveryAddress: address, phoneNumber: 'text' } },
      requestedTime: 'text',
      warnings: 'list',
    },
    whole: {
      belowLineItems: {
        may: {
          fees: [{ may: { amount: money, name: 'text' } }],
          originalSubtotal: money,
          subtotal: money,
          taxes: [{ may: { amount: money, name: 'text' } }],
          tip: money,
        },
      },
      lineItems: [
        {
          needs: { lineItemId: 'text', quantity: 'number' },
          may: {
            configuredBundle: {
              needs: { bundleCode: 'text' },
              may: { configuredChoices: [{ needs: { choiceCode: 'text' }, may: { configuredProduct } }] },
            },
            configuredProduct,
            name: 'text',
            price: money,
            specialInstructions: 'text',
          },
        },
      ],
      total: money,
    },
  },
  coreConfig: {
    may: { rewardsTeasers: [{ needs: { name: 'text', pointValue: 'number' }, may: { imageUrl: 'text' } }] },
  },
  customer: { may: { ...names, customerAddresses: [address], phone: 'text', promotions: [{}] } },
  giftCardBalance: { needs: { balance: 'number' }, may: { lastFour: 'text' } },
  order: {
    needs: { orderId: 'text', orderTime: 'text' },
    may: {
      authorizedLoyaltyMetrics: { may: { pointsEarned: 'number' } },
      lineItems: [{ may: { name: 'text', productCode: 'text', quantity: 'number' } }],
      occasion: 'text',
      paymentMethods: [{ may: { cardType: 'text', lastFour: 'text', type: 'text' } }],
      recipient: { may: { deliveryAddress: address } },
      store: address,
      total: { needs: { amount: 'number' } },
    },
  },
  orderStatus: {
    may: {
      deliveryAddress: address,
      estimatedDeliveryTime: 'number',
      estimatedTime: 'number',
      orderItemDescription: ['text'],
      orderItemQuantity: ['number'],
      orderNumber: 'text',
      orderTime: 'text',
      orderTotal: 'number',
      steps: { may: { inOven: step, outForDelivery: step, received: step } },
      storeNumber: 'text',
    },
  },
  points: { needs: { currentValue: 'number' }, may: { expiringValueDate: 'text' } },
  promotion: {
    needs: { promotionId: 'text' },
    may: { displayName: 'text', effects: [{}], privateMetafields: [{}], requirements: [{}] },
  },
  reward: {
    needs: { loyaltyRewardId: 'text', metricValue: 'number', title: 'text' },
    may: { description: 'text', imageUrl: 'text' },
  },
  store: storeShape,
  tokens: { needs: { accessToken: 'text' }, may: { expiresIn: 'number', refreshToken: 'text' } },
};

/** The record in a reply, with camelCase keys and without nulls, or undefined if unusable. Reports what is left out. */
export const soundReply = <Name extends keyof Replies>(reply: unknown, name: Name) =>
  soundFile(snakeToCamel(reply), name);

/** The same for a file, whose keys aren't converted. */
export const soundFile = <Name extends keyof Replies>(file: unknown, name: Name) =>
  soundRecord(removeNulls(file), name);

/** The same for a record whose keys and nulls must be kept. */
export const soundRecord = <Name extends keyof Replies>(record: unknown, name: Name) =>
  read<Replies[Name]>(record, shapes[name], name);

/** The same for a list, without its unusable records. */
export const soundList = <Name extends keyof Replies>(reply: unknown, name: Name) =>
  read<Replies[Name][]>(removeNulls(snakeToCamel(reply)), [shapes[name]], name);

/** Throws if there is no result, so that the request fails. */
export function orFail<Result>(result: Result | undefined): Result {
  if (result === undefined) throw new Error('The reply holds no record.');
  return result;
}

function read<Result>(part: unknown, shape: RecordShape | [RecordShape], name: string): Result | undefined {
  const leftOut: string[] = [];
  const sound = soundPart(part, shape, (place) => leftOut.push(place));
  if (leftOut.length > 0) void logError({ error: `Unusable parts of a reply: ${name}`, leftOut });
  return sound as Result | undefined;
}
