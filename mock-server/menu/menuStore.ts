/** The two stores whose menus are canned. */
export type MenuStore = '311016' | '317022';

/** A table row without `only` stands in both menus. */
export function rowsOf<Row extends { only?: MenuStore }>(store: MenuStore, rows: readonly Row[]): Row[] {
  return rows.filter((row) => !row.only || row.only === store);
}
