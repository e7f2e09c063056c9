import type { KorvuCart } from 'client-core';
import type { Services } from './startServices';

/** Calls the services as one signed-in customer or guest. */
export function callServices(services: Services, accessToken: string) {
  return async (method: string, path: string, body?: unknown) => {
    const response = await fetch(services.address + path, {
      method,
      headers: { authorization: `Bearer ${accessToken}`, 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    // Read as text first, because `response.json()` would throw on an empty body.
    const text = await response.text();
    return { status: response.status, body: text ? JSON.parse(text) : undefined };
  };
}

export type Caller = ReturnType<typeof callServices>;

export async function guestToken(services: Services): Promise<string> {
  const reply = await tokenGrant(services, { grant_type: 'guest' });
  return reply.body.access_token;
}

/**
 * Doesn't check the status, so a caller can examine a refusal. The URLSearchParams body makes
 * `fetch` send a form, and `fields` may override the client_id.
 */
export async function tokenGrant(services: Services, fields: Record<string, string>) {
  const response = await fetch(`${services.address}/v1/oidc/oauth2/token`, {
    method: 'POST',
    body: new URLSearchParams({ client_id: 'app', ...fields }),
  });
  return { status: response.status, body: await response.json() };
}

/** Sends a cart request, and throws if it fails. */
export async function changeCart(call: Caller, method: string, path: string, body?: unknown) {
  const reply = await call(method, `/ordering-gateway/carts${path}`, body);
  if (reply.status !== 200) throw new Error(`${method} ${path}: ${JSON.stringify(reply.body)}`);
  return (reply.body as KorvuCart).cart;
}

export const tollanPizza = {
  productCode: 'CLSS001P|PROD129S',
  variantCode: 'variant_CLSS001_129S_SIZE050M_BASE020H',
  selectedModifiers: [
    {
      modifierCode: 'modifier_pizza_cheese',
      modifierWeightCode: 'CLSS001P|TOPP200XC',
      slotCode: 'slot_pizza_cheese',
    },
    { modifierCode: 'CLSS001P|TOPP012P', modifierWeightCode: 'LEFT_EXTRA', slotCode: 'slot_pizza_toppings' },
  ],
};
