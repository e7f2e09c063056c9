/** What everything that reads a reply takes for granted of a part of it; `[shape]` is a list of such parts. */
export type Shape = 'text' | 'number' | 'list' | [Shape] | RecordShape;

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
  if (Array.isArray(shape)) return soundList(part, shape[0], report, place);
  return soundRecord(part, shape, report, place);
}

const only = (type: string, part: unknown) => (typeof part === type ? part : undefined);

const isNumeral = (part: unknown) => typeof part === 'string' && /^-?\d+([.]\d+)?$/.test(part);

function soundRecord(part: unknown, shape: RecordShape, report: Report, place: string): unknown {
  if (typeof part !== 'object' || part === null || Array.isArray(part)) return undefined;
  const record = part as Record<string, unknown>;
  let sound = record;
  const keep = (name: string, kept: unknown) => {
    if (kept !== record[name]) sound = { ...sound, [name]: kept };
  };
  const placeOf = (name: string) => (place ? `${place}.${name}` : name);
  const given = (members: Members<string> = {}) =>
    Object.entries(members).filter(([name]) => record[name] !== undefined && record[name] !== null);

  for (const [name, own = 'list'] of Object.entries(shape.needs ?? {})) {
    const kept = soundPart(record[name], own, report, placeOf(name));
    if (kept === undefined) return undefined;
    keep(name, kept);
  }
  for (const [name, own = 'list'] of given(shape.may)) {
    const kept = soundPart(record[name], own, report, placeOf(name));
    if (kept === undefined) report(placeOf(name));
    keep(name, kept ?? (Array.isArray(own) ? [] : undefined));
  }
  for (const [name, own = 'list'] of given(shape.whole)) {
    const unsound: string[] = [];
    const kept = soundPart(record[name], own, (inner) => unsound.push(inner), placeOf(name));
    unsound.forEach(report);
    if (kept === undefined || unsound.length > 0) return undefined;
    keep(name, kept);
  }
  return sound;
}

/** A list of which nothing is sound is no use itself. */
function soundList(list: unknown, shape: Shape, report: Report, place: string): unknown {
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
