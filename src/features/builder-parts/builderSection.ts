import type { MenuModifier } from 'client-core';

/** One section of a builder's screen. */
export type BuilderSection<Entry = MenuModifier> = {
  /** Decides which component renders the entries. */
  componentId: string;
  title: string;
  data: Entry[];
  /** Wings only. */
  selected?: Entry | null;
};
