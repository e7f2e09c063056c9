import type { KorvuBundle } from 'client-core';
import type { Deal } from './deals';
import { deals } from './deals';
import type { MenuStore } from './menuStore';
import { rowsOf } from './menuStore';
import {
  deliveryPartnerPicture,
  noDistinctAttributes,
  privateMetafield,
  tavernCampaign,
  tile,
  usd,
} from './records';

/** By choice code: the choice's name, and the price of its cheapest product outside deals, in whole dollars. */
type ChoicePrices = ReadonlyMap<string, { name: string; price: number }>;

export function buildBundles(store: MenuStore, choicePrices: ChoicePrices) {
  return rowsOf(store, deals).map((deal) => {
    const price = typeof deal.price === 'number' ? deal.price : deal.price[store];
    const texts = textsOf(deal, store, choicePrices);
    return {
      name: texts.name,
      slug: null,
      price: usd(price),
      images: pictures(deal, store, texts.name),
      choices: choiceEntries(deal, price, store, choicePrices),
      brandTags: deal.code === 'MEALS01UT' ? [tavernCampaign] : [],
      legalText: texts.legalText,
      promoTags: price > 0 ? ['Bundle'] : [],
      bundleCode: deal.code,
      metafields: [],
      description: texts.description,
      pricingMode: 'FIXED',
      availability: { schedule: schedule(deal.when), daypartCodes: [] },
      privateMetafields: [
        privateMetafield('strategy-description', deal.label ?? `${deal.code.slice(-2)} YA`),
        ...(deal.sodiumWarning ? [privateMetafield('sodiumWarning', 'Y')] : []),
      ],
      pricingModeSettings: null,
      nutritionInformation: [],
      maxCartQuantityAllowed: null,
      ...noDistinctAttributes,
      ...(deal.code === 'MEAL302WB' && store === '311016' && soldInPlaceOf('MEAL301TB')),
      ...displayPrice(deal, price, store),
      redeemableOnline: deal.visibility !== 'closed',
      visibleOnline: deal.visibility === 'shown',
      bundleNavigationCode: navigationCode(deal, price),
    };
  }) satisfies KorvuBundle[];
}

function soldInPlaceOf(bundleCode: string) {
  return {
    brandDistinctAttribute1: bundleCode.slice(-2),
    brandDistinctAttribute2: middleOf(bundleCode),
  };
}

function middleOf(bundleCode: string): string {
  return bundleCode.slice('MEAL'.length, -2);
}

function navigationCode(deal: Deal, price: number): string {
  if (price === 0) return '';
  return deal.onlyAliases ?? [deal.aliases, middleOf(deal.code)].filter(Boolean).join(',');
}

/** Store 311016 has few texts and pictures, for the deals that it shows; store 317022 has nearly all. */
function hasCopy(deal: Deal, store: MenuStore): boolean {
  return store === '317022' ? !deal.working : deal.visibility === 'shown';
}

function textsOf(deal: Deal, store: MenuStore, choicePrices: ChoicePrices) {
  if (!hasCopy(deal, store)) return { name: deal.name, description: null, legalText: null };
  if (store === '311016') return { name: deal.name, description: deal.text ?? null, legalText: null };
  const contents = choicesOf(deal).map(({ code }) => choicePrices.get(code)?.name ?? '');
  const description = `${deal.text ?? `Comes with: ${contents.join(', ')}.`} ${middleOf(deal.code)}`;
  return { name: deal.fullName ?? deal.name, description, legalText: legalText(deal) };
}

const legalLines = {
  always:
    'Prices, participation, delivery area and charges may vary.  Delivery charge is not a tip. One offer per order, not valid with other offers. ',
  pizza: 'Extra cheese and some crusts cost more. ',
  carryout: 'Carryout only. ',
};

function legalText(deal: Deal): string {
  if (deal.code === 'MEALM74AE') return ' ';
  const carryout = deal.when === 'carryout' ? legalLines.carryout : '';
  const pizza = /pizza/i.test(deal.text ?? deal.name) ? legalLines.pizza : '';
  return carryout + pizza + legalLines.always;
}

function pictures(deal: Deal, store: MenuStore, name: string) {
  if (!hasCopy(deal, store)) return [];
  const partner = (key: 'DOORDASH' | 'UBEREATS') => deliveryPartnerPicture(key, deal.code, name);
  if (deal.code === 'MEALT1414') return [partner('DOORDASH'), partner('UBEREATS'), tile(deal.code, name)];
  if (deal.code === 'MEALY09YG') return [partner('DOORDASH')];
  if (deal.code === 'MEALY10YH') return [partner('DOORDASH'), partner('UBEREATS')];
  return [tile(deal.code, name)];
}

const pricedAt311016 = ['MEALT1414', 'MEAL393DB'];

function displayPrice(deal: Deal, price: number, store: MenuStore): { displayPrice?: string } {
  const isShown = store === '311016' ? pricedAt311016.includes(deal.code) : hasCopy(deal, store) && price > 0;
  if (!isShown) return {};
  // The tile of this deal still advertises its old price.
  const cents = deal.code === 'MEALY15YF' ? 1399 : price;
  return { displayPrice: `$${(cents / 100).toFixed(2)}` };
}

function choicesOf(deal: Deal): { code: string; selections: number }[] {
  return deal.choices.split(' ').map((entry) => {
    const [code = '', selections = '1'] = entry.split('x');
    return { code, selections: Number(selections) };
  });
}

function choiceEntries(deal: Deal, price: number, store: MenuStore, choicePrices: ChoicePrices) {
  const choices = choicesOf(deal);
  const shares = sharesOf(deal, store);
  const allocated = allocate(
    price,
    choices.map(({ code, selections }) => ({
      selections,
      fixed: shares[code],
      weight: choicePrices.get(code)?.price ?? 0,
    })),
  );
  return choices.map(({ code, selections }, position) => {
    const parts = split(allocated[position] ?? 0, selections, deal.oddCentLast);
    const startsWith = deal.startsWith?.[code];
    return {
      choiceCode: code,
      allocatedPrice: usd(parts[0] ?? 0),
      allocatedPrices: parts.map(usd),
      ...(startsWith && { defaultVariantCode: startsWith[0] ?? null }),
      defaultVariantCodes: startsWith ?? [],
      excludedVariantCodes: [],
      maxAllowedSelections: selections,
      minAllowedSelections: selections,
    };
  });
}

function sharesOf({ shares = {} }: Deal, store: MenuStore): Record<string, number | undefined> {
  return isByStore(shares) ? shares[store] : shares;
}

function isByStore(shares: NonNullable<Deal['shares']>): shares is Record<MenuStore, Record<string, number>> {
  return '311016' in shares;
}

type Share = { selections: number; fixed?: number; weight: number };

/** Divides a deal's price among its choices in proportion to their prices outside deals. The last one gets the rest. */
function allocate(price: number, shares: Share[]): number[] {
  const fixed = shares.map((share) => (share.fixed ?? 0) * share.selections);
  const free = shares.filter((share) => share.fixed === undefined);
  const rest = price - sum(fixed);
  const weight = sum(free.map((share) => share.weight * share.selections));
  let left = rest;
  return shares.map((share, position) => {
    if (share.fixed !== undefined) return fixed[position] ?? 0;
    const part = share === free.at(-1) ? left : Math.round((rest * share.weight * share.selections) / weight);
    left -= part;
    return part;
  });
}

/** Splits an amount into equal parts. Any cents left over go to the first parts, or to the last ones. */
function split(amount: number, count: number, oddCentLast?: true): number[] {
  const part = Math.floor(amount / count);
  const odd = amount - part * count;
  const parts = Array.from({ length: count }, (_, position) => part + (position < odd ? 1 : 0));
  return oddCentLast ? parts.reverse() : parts;
}

function sum(amounts: number[]): number {
  return amounts.reduce((total, amount) => total + amount, 0);
}

const everyDay = [1, 2, 3, 4, 5, 6, 7];

function schedule(when: Deal['when']) {
  if (!when) return [];
  const frame = (start: string, duration: string, startDate: string | null, endDate: string | null) => ({
    days: [...everyDay],
    weight: 1,
    endDate,
    blackout: false,
    duration,
    startDate,
    intervalStartTime: start,
  });
  if (when === 'carryout') {
    return [{ occasion: 'CARRYOUT' as const, timeFrame: frame('00:00:00', '24:00:00', null, null) }];
  }
  return (['DRIVE_THRU', 'CARRYOUT', 'DELIVERY', 'DINE_IN'] as const).map((occasion) => ({
    occasion,
    timeFrame: frame('07:00:00', '09:00:00', '2018-07-23', '2025-03-10'),
  }));
}
