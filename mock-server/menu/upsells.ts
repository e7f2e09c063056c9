/*
 * Turns a table of offer tuples into the upsell records for one store's menu. The table is shared
 * by all stores, and `buildUpsells` filters it by product prefix before it names the tuple parts.
 */
import type { KorvuUpsell } from 'client-core';
import type { MenuStore } from './menuStore';

/** The product, for some also its variant, and for a dip also the slot and modifier that select its flavor. */
const offers: [product: string, variant?: string, slot?: string, modifier?: string][] = [
  ['CLSS070A|PROD525BS'],
  ['CLSS080D|PROD830CB', 'variant_CLSS080_830CB_SIZE185O'],
  ['CLSS010WS|BASE515BO'],
  ['CLSS010WS|BASE831TD'],
  ['CLSS070A|PROD339XS', 'variant_CLSS070_339XS_SIZE185O', 'slot_appetizer_dip_cup', 'CLSS070A|TOPP952RN'],
  [
    'CLSS010WS|PROD033XD',
    'variant_CLSS010_033XD_SIZE552O_BASE522S',
    'slot_ardelo_extra_dip_sauce',
    'CLSS010WS|TOPP938RN',
  ],
  ['CLSS032CB|PROD609RR'],
  ['CLSS030B|PROD967RR'],
  ['CLSS032CB|PROD397P'],
  ['CLSS030B|PROD189P'],
  ['CLSS001P|PROD230MV'],
  ['CLSS070A|PROD717PR', 'variant_CLSS070_717PR_SIZE185O'],
  ['CLSS001P|PROD231PP'],
  ['CLSS070A|PROD716RD', 'variant_CLSS070_716RD_SIZE185O'],
];

/**
 * Only store 311016 keeps the two `CLSS030B|` products, so it gets 14 offers and any other store
 * gets 12. Tuple parts that are left out become empty strings, so each record has all four codes.
 */
export function buildUpsells(store: MenuStore): KorvuUpsell[] {
  return offers
    .filter(([product]) => store === '311016' || !product.startsWith('CLSS030B|'))
    .map(([korvuProductCode, korvuVariantCode = '', korvuSlotCode = '', korvuModifierCode = '']) => ({
      korvuProductCode,
      korvuVariantCode,
      korvuSlotCode,
      korvuModifierCode,
    }));
}
