/*
 * Keeps the customer records, guests and members alike, and serves the customer gateway's routes
 * for profile, addresses and promotions. Other services find out who is calling through the
 * lookups here: one accepts any customer with a valid access token, the other refuses guests.
 * Records live in the shared world under the customer id and are changed in place. Both ways of
 * adding a customer end in one function that fills in the defaults and stores the record.
 */
import { randomInt, randomUUID } from 'node:crypto';
import { z } from 'zod';
import { expectBody } from '../http/readBody';
import { Refusal } from '../http/refusal';
import { Answer, type Call, type RouteTable } from '../http/routes';
import type { World } from '../world';
import { readToken } from './tokens';

export type Customer = {
  id: string;
  isGuest: boolean;
  /**
   * Set for members and compared as plain text at sign-in. It is left out of the record that the
   * routes send.
   */
  password?: string;
  /**
   * The keys are in snake_case because the profile is spread into the reply as it is.
   */
  profile: {
    email?: string;
    first_name?: string;
    last_name?: string;
    phone: string;
    phone_extension: string;
  };
  addresses: SavedAddress[];
  /**
   * Subscriptions as they were sent. A new one replaces an earlier one with the same promotion_id.
   */
  promotions: Record<string, unknown>[];
  /**
   * The present balance. An order adds what it earned and takes off what its rewards cost.
   */
  points: number;
  /** Days until all points expire, by default half a year. */
  pointsExpireInDays?: number;
};

type SavedAddress = z.infer<typeof addressSchema> & { address_id: string };

const base = '/customer-gateway/v1';

/**
 * Keys not listed here are dropped by Zod. That matters for address_id: a body can't overwrite the
 * id of a saved address.
 */
const addressSchema = z.object({
  name: z.string().optional(),
  address1: z.string().min(1),
  address2: z.string().optional(),
  city: z.string().min(1),
  state: z.string().min(1),
  postal_code: z.string().min(1),
  country: z.string().optional(),
  phone: z.string().optional(),
  phone_extension: z.string().optional(),
  type: z.string().optional(),
  delivery_instructions: z.string().optional(),
  is_default: z.boolean().optional(),
});

/**
 * Everything is optional because the same schema reads partial profile changes and lookups by
 * email or phone.
 */
const profileSchema = z.object({
  email: z.string().optional(),
  first_name: z.string().optional(),
  last_name: z.string().optional(),
  phone: z.string().optional(),
  phone_extension: z.string().optional(),
});

export const customerRoutes: RouteTable = {
  [`GET ${base}/customer`]: (call) => customerRecord(callerOf(call)),

  [`PUT ${base}/customer`]: (call) => {
    const customer = memberOf(call);
    // Keys missing from the body are missing from the parsed object too, so those fields keep
    // their values.
    Object.assign(customer.profile, expectBody(profileSchema, call.body));
    return customerRecord(customer);
  },

  [`POST ${base}/customer/lookup`]: (call) => {
    const { email, phone } = expectBody(profileSchema, call.body);
    const member = findMember(call.world, { email, phone });
    return {
      customer_exists: member !== undefined,
      email_opt_in: member?.promotions.some((promotion) => promotion.email_opt_in === true) ?? false,
    };
  },

  [`POST ${base}/customer/addresses`]: (call) => {
    const customer = memberOf(call);
    const address = { ...checkedAddress(call.body), address_id: randomUUID() };
    customer.addresses.push(address);
    return keepOneDefault(customer, address);
  },

  [`PUT ${base}/customer/addresses/:id`]: (call) => {
    const customer = memberOf(call);
    const address = savedAddress(customer, call.param('id'));
    // Changes the saved object itself, so address_id stays and the object can still be recognized
    // by identity in the next step.
    Object.assign(address, checkedAddress(call.body));
    return keepOneDefault(customer, address);
  },

  [`DELETE ${base}/customer/addresses/:id`]: (call) => {
    const customer = memberOf(call);
    const address = savedAddress(customer, call.param('id'));
    // Another address has to become the default before this one can go, so deleting doesn't leave
    // the remaining addresses without one.
    if (address.is_default) throw new Refusal(400, '0387', 'The primary address cannot be deleted.');
    customer.addresses = customer.addresses.filter((other) => other !== address);
    return new Answer('', {}, 204);
  },

  [`POST ${base}/customer/promotions`]: (call) => {
    const customer = memberOf(call);
    // The loose object keeps extra keys such as email_opt_in, which the lookup route reads later.
    // A body without promotion_id counts as promotion 1.
    const subscription = expectBody(z.looseObject({ promotion_id: z.string().default('1') }), call.body);
    const others = customer.promotions.filter((other) => other.promotion_id !== subscription.promotion_id);
    customer.promotions = [...others, subscription];
    return new Answer('', {}, 204);
  },
};

/** The customer who sent the request. Unknown guests, from a previous run of the services, get a new record. */
export function callerOf({ world, headers }: Call): Customer {
  // The auth-token header is read just when there is no authorization header at all.
  const token = headers.authorization?.replace(/^Bearer /, '') ?? String(headers['auth-token'] ?? '');
  const claims = readToken(world, token, 'access');
  // A new guest record takes the id from the token, so the guest's token keeps working. A member
  // missing from the world is refused with 401, because the claims hold no profile to rebuild.
  const customer =
    claims && (world.customers.get(claims.sub) ?? (claims.is_guest && addGuest(world, claims.sub)));
  if (!customer) throw new Refusal(401, 'Unauthorized', 'The access token is missing, expired or unknown.');
  return customer;
}

/** A caller with an account of their own. */
export function memberOf(call: Call): Customer {
  const customer = callerOf(call);
  if (customer.isGuest) throw new Refusal(403, 'Forbidden', 'A guest has no account.');
  return customer;
}

/**
 * The id is given when a guest from a token is restored, and drawn at random otherwise.
 */
export function addGuest(world: World, id = customerNumber()): Customer {
  return add(world, { id, isGuest: true, profile: { phone: '', phone_extension: '' } });
}

export type NewMember = {
  email: string;
  password: string;
  firstName: string;
  lastName: string;
  phone?: string;
  points?: number;
  pointsExpireInDays?: number;
  addresses?: SavedAddress[];
  id?: string;
};

export function addMember(world: World, member: NewMember): Customer {
  // The remaining fields, such as password, points and addresses, already have the record's names
  // and pass through unchanged.
  const { email, firstName, lastName, phone = '', id = customerNumber(), ...others } = member;
  const profile = { email, first_name: firstName, last_name: lastName, phone, phone_extension: '' };
  return add(world, { ...others, id, isGuest: false, profile });
}

/**
 * Either a matching email or a matching phone is enough, and the first member found wins. An empty
 * or missing value matches nobody, and guests are passed over.
 */
export function findMember(world: World, { email, phone }: { email?: string; phone?: string }) {
  // Compares the last ten digits, so punctuation and a country code don't matter: "+1
  // 972-555-0100" and "(972) 555-0100" both become 9725550100.
  const lastTen = (text: string) => text.replace(/\D/g, '').slice(-10);
  return [...world.customers.values()].find(
    ({ isGuest, profile }) =>
      !isGuest &&
      ((email && profile.email?.toLowerCase() === email.trim().toLowerCase()) ||
        (phone && profile.phone && lastTen(profile.phone) === lastTen(phone))),
  );
}

function add(
  world: World,
  start: Pick<Customer, 'id' | 'isGuest' | 'profile'> & Partial<Customer>,
): Customer {
  // The given fields come after the defaults and win. A key that is present but undefined would
  // win as well, so callers leave out what they don't know.
  const customer: Customer = { addresses: [], promotions: [], points: 0, ...start };
  world.customers.set(customer.id, customer);
  return customer;
}

/**
 * Picks the fields to send one by one, which keeps the password and the points out of the reply.
 * Members also get a crm_id made from the last eight characters of their id.
 */
function customerRecord({ id, isGuest, profile, addresses, promotions }: Customer) {
  return {
    ...profile,
    customer_addresses: addresses,
    customer_id: id,
    ...(!isGuest && { crm_id: `crm-${id.slice(-8)}` }),
    do_not_sell_flag: false,
    loyalty_token: '',
    payments: [],
    programs: [],
    promotions,
    korvu_migrated: 'Null',
  };
}

function checkedAddress(body: unknown) {
  const address = expectBody(addressSchema, body);
  // Checked outside the schema so that it can answer with its own error code. 25 characters pass,
  // 26 don't.
  if (address.address1.length > 25) {
    throw new Refusal(400, '0507', 'address1 must be 25 characters or less');
  }
  return address;
}

function savedAddress(customer: Customer, id: string) {
  const address = customer.addresses.find((candidate) => candidate.address_id === id);
  if (!address) throw new Refusal(404, 'NotFound', 'There is no such address.');
  return address;
}

/** The first address is the primary one until another takes its place. */
function keepOneDefault(customer: Customer, changed: SavedAddress) {
  // Expects the changed address to be in the customer's list already, since it is recognized by
  // identity. Making it the default clears the mark on all the others.
  if (changed.is_default) {
    for (const other of customer.addresses) other.is_default = other === changed;
  } else if (!customer.addresses.some((address) => address.is_default)) {
    // This also applies when the primary address is sent with is_default false: no default would
    // be left, so it becomes the default again.
    changed.is_default = true;
  }
  return changed;
}

/**
 * Makes 26 digits, the first from 1 to 9 because randomInt excludes its upper bound. The result
 * stays a string, since a number can't hold that many digits exactly.
 */
const customerNumber = () =>
  Array.from({ length: 26 }, (_, place) => (place === 0 ? randomInt(1, 10) : randomInt(10))).join('');
