/** Both ends and corners of a line round, as nearly all glyphs draw theirs. */
export const rounded = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
