/** An address in the legacy service's wire format. */
export type BVDCustomerAddress = Record<(typeof required)[number], string> &
  Partial<Record<(typeof optional)[number], string>> & { is_default?: boolean };

const required = ['address1', 'city', 'country', 'name', 'phone', 'postal_code', 'state', 'type'] as const;
const optional = ['address2', 'customer_address_id', 'delivery_instructions', 'phone_extension'] as const;

type CheckedTypes = { BVDCustomerAddress: BVDCustomerAddress };

/** Whether an unknown value is a record of the named type. */
export function isType<Name extends keyof CheckedTypes>(
  value: unknown,
  _typeName: Name,
): value is CheckedTypes[Name] {
  if (typeof value !== 'object' || value === null) return false;
  const record = value as Record<string, unknown>;
  const isMissingOr = (type: string, name: string) =>
    record[name] === undefined || typeof record[name] === type;
  return (
    required.every((name) => typeof record[name] === 'string') &&
    optional.every((name) => isMissingOr('string', name)) &&
    isMissingOr('boolean', 'is_default')
  );
}
