export const DealBuilderSectionTitles = {
  YourSelections: 'Your Selections',
  KeepBuilding: 'Keep Building',
} as const;
export type DealBuilderSectionTitles =
  (typeof DealBuilderSectionTitles)[keyof typeof DealBuilderSectionTitles];
