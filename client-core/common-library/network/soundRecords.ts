/** What everything that reads a reply takes for granted of a part of it; `[shape]` is a list of such parts. */
type Shape = 'text' | 'number' | 'list' | [Shape] | RecordShape;

/** Members that aren't named pass as they are. */
export type RecordShape<Name extends PropertyKey = string> = {
  /** Without one of these the record is no use. */
  needs?: Members<Name>;
  /** These may be missing. An unsound one is left out, and so are the unsound parts of a list. */
  may?: Members<Name>;
  /** These may be missing too, but nothing is ever left out of them: unsound, they take the record along. */
  whole?: Members<Name>;
};

type Members<Name extends PropertyKey> = { readonly [Key in Name]?: Shape };

type Report = (place: string) => void;

/** Gives a sound part itself back, a mended copy of one with unsound parts, and nothing for one that is no use. */
export function soundPart(part: unknown, shape: Shape, report: Report, place = ''): unknown {
  if (shape === 'text') return typeof part === 'number' ? String(part) : only('string', part);
  if (shape === 'number') return isNumeral(part) ? Number(part) : only('number', part);
  if (shape === 'list') return Array.isArray(part) ? part : undefined;
  if (Array.isArray(shape)) return soundEntries(part, shape[0], report, place);
  return soundMembers(part, shape, report, place);
}

const only = (type: string, part: unknown) => (typeof part === type ? part : undefined);

const isNumeral = (part: unknown) => typeof part === 'string' && /^-?\d+([.]\d+)?$/.test(part);

/** A menu has tens of thousands of records: nothing is made for one that is sound. */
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

/** A list of which nothing is sound is no use itself. */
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
