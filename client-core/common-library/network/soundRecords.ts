/** What everything that reads a reply takes for granted of a record. */
export type Shape = {
  /** Without these members the record is no use. */
  needs?: readonly string[];
  /** Its lists of records, themselves with a shape. */
  lists?: Readonly<Record<string, Shape>>;
};

type Report = (place: string) => void;

/** Gives a sound record itself back, a mended copy of one with unsound parts, and nothing for one that is no use. */
export function soundRecord(
  record: unknown,
  { needs, lists }: Shape,
  place: string,
  report: Report,
): unknown {
  if (typeof record !== 'object' || record === null) return undefined;
  let sound = record as Record<string, unknown>;
  if (needs?.some((name) => sound[name] === undefined || sound[name] === null)) return undefined;
  for (const name in lists) {
    const list = sound[name];
    const shape = lists[name];
    if (!shape || list === undefined || list === null) continue;
    if (!Array.isArray(list)) {
      if (needs?.includes(name)) return undefined;
      report(`${place}${name}`);
      sound = { ...sound, [name]: undefined };
      continue;
    }
    const kept = soundList(list, shape, `${place}${name}`, report);
    if (kept === list) continue;
    if (kept.length === 0 && needs?.includes(name)) return undefined;
    sound = { ...sound, [name]: kept };
  }
  return sound;
}

function soundList(list: unknown[], shape: Shape, place: string, report: Report): unknown[] {
  let kept: unknown[] | undefined;
  list.forEach((record, index) => {
    const own = `${place}[${index}]`;
    const sound = soundRecord(record, shape, `${own}.`, report);
    if (sound !== record) kept ??= list.slice(0, index);
    if (sound === undefined) report(own);
    else kept?.push(sound);
  });
  return kept ?? list;
}
