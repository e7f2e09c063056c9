import { pictureHost } from '../hosts';

/** Small records that every section of a menu document uses. */

export function usd(amount: number) {
  return { amount, currencyCode: 'USD' as const };
}

export function privateMetafield(key: string, value: string, description: string | null = null) {
  return { key, value, namespace: 'menu', valueType: 'STRING', description };
}

/** The picture that the app shows. `path` is relative to the folder of all menu pictures. */
export function picture(path: string) {
  return { key: 'imageURL', url: path && `${pictureHost}/assets/w/${path}`, primary: true };
}

/** The product or deal tile. Its file name begins with the last part of the record's code. */
export function tile(code: string, name: string) {
  return picture(`tile/menu/${codeTail(code)}_${pascalWords(name)}_175x203.jpg`);
}

export function deliveryPartnerPicture(partner: 'DOORDASH' | 'UBEREATS', code: string, name: string) {
  const file = `${codeTail(code)}_${pascalWords(name)}_1920x1080.jpg`;
  return {
    alt: null,
    key: partner,
    url: `${pictureHost}/assets/w/${partner.toLowerCase()}/${file}`,
    primary: false,
  };
}

/** "CLSS001P|PROD129S" gives "PROD129S"; a code without a class is returned as it is. */
export function codeTail(code: string): string {
  return code.slice(code.indexOf('|') + 1);
}

export function pascalWords(name: string): string {
  return plainWords(name)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join('');
}

/** The label of at most eleven characters that a cash register prints: "Fresh Green Peppers" becomes "Fre Gre Pep". */
export function shortLabel(name: string): string {
  const words = plainWords(name);
  const whole = words.join(' ');
  if (whole.length <= 11) return whole;
  const letters = Math.max(1, Math.floor(12 / words.length) - 1);
  return words
    .map((word) => word.slice(0, letters))
    .join(' ')
    .slice(0, 11)
    .trimEnd();
}

function plainWords(name: string): string[] {
  return name
    .replace(/<[^>]*>|&#?\w+;|[’'®]/g, '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .split(/[^A-Za-z0-9]+/)
    .filter(Boolean);
}

export const always = () => ({ schedule: [], daypartCodes: [] });

export const noDistinctAttributes = {
  brandDistinctAttribute1: null,
  brandDistinctAttribute2: null,
  brandDistinctAttribute3: null,
};

/** Marks everything that was introduced with the Tavern recipes. */
export const tavernCampaign = 'Tavern-Nat-JUN-2024';
