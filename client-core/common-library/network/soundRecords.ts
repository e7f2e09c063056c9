/** What the code that reads a reply expects of one part of it. `[shape]` is a list of such parts. */
type Shape = 'text' | 'number' | 'list' | [Shape] | RecordShape;

/** Fields that aren't named are kept unchecked. */
export type RecordShape<Name extends PropertyKey = string> = {
  /** Required fields. Without a valid one, the whole record is unusable. */
  needs?: Members<Name>;
  /** Optional fields. An invalid one is left out, and so are invalid entries of a list. */
  may?: Members<Name>;
  /** Optional fields that are never repaired. If any part of one is invalid, the whole record is unusable. */
  whole?: Members<Name>;
};

type Members<Name extends PropertyKey> = { readonly [Key in Name]?: Shape };

type Report = (place: string) => void;

/** Returns a valid part itself, a repaired copy of a partly valid one, and undefined for an unusable one. */
export function soundPart(part: unknown, shape: Shape, report: Report, place = ''): unknown {
  if (shape === 'text') return typeof part === 'number' ? String(part) : only('string', part);
  if (shape === 'number') return isNumeral(part) ? Number(part) : only('number', part);
  if (shape === 'list') return Array.isArray(part) ? part : undefined;
  if (Array.isArray(shape)) return soundEntries(part, shape[0], report, place);
  return soundMembers(part, shape, report, place);
}

const only = (type: string, part: unknown) => (typeof part === type ? part : undefined);

const isNumeral = (part: unknown) => typeof part === 'string' && /^-?\d+([.]\d+)?$/.test(part);

/** A menu has tens of thousands of records, so valid ones aren't copied. */
function soundMembers(part: unknown, shape: RecordShape, report: Report, place: string): unknown {
  if (typeof part !== 'object' || part === null || Array.isArray(part)) return undefined;
  const { needs, may, whole } = shape;
  const record = part as Record<string, unknown>;
  let sound = record;

  for (const name in needs) {
    const kept = soundPart(record[name], needs[name] ?? 'list', report, under(place, name));
    if (kept === undefined) return undefined;
    if (kept !== record[name]) sound = { ...sound, [name]: kept };
  }
  for (const name in may) {
    const member = record[name];
    if (member === undefined || member === null) continue;
    const own = may[name] ?? 'list';
    const kept = soundPart(member, own, report, under(place, name));
    if (kept === undefined) report(under(place, name));
    if (kept !== member) sound = { ...sound, [name]: kept ?? (Array.isArray(own) ? [] : undefined) };
  }
  for (const name in whole) {
    const member = record[name];
    if (member === undefined || member === null) continue;
    const unsound: string[] = [];
    const kept = soundPart(member, whole[name] ?? 'list', (inner) => unsound.push(inner), under(place, name));
    for (const inner of unsound) report(inner);
    if (kept === undefined || unsound.length > 0) return undefined;
    if (kept !== member) sound = { ...sound, [name]: kept };
  }
  return sound;
}

const under = (place: string, name: string) => (place ? `${place}.${name}` : name);

/** A list is unusable if it has entries and none of them is valid. */
function soundEntries(list: unknown, shape: Shape, report: Report, place: string): unknown {
  if (!Array.isArray(list)) return undefined;
  let kept: unknown[] | undefined;
  list.forEach((part, index) => {
    const own = `${place}[${index}]`;
    const sound = soundPart(part, shape, report, own);
    if (sound !== part) kept ??= list.slice(0, index);
    if (sound === undefined) report(own);
    else kept?.push(sound);
  });
  return kept?.length === 0 ? undefined : (kept ?? list);
}
