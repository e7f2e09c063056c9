/** The two stores with canned menus. */
export type MenuStore = '311016' | '317022';

/** Rows without `only` are in both menus. */
export function rowsOf<Row extends { only?: MenuStore }>(store: MenuStore, rows: readonly Row[]): Row[] {
  return rows.filter((row) => !row.only || row.only === store);
}
