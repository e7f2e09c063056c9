/** "8 Piece Boneless Wings" becomes "Boneless Wings". */
export const removeSizeFromWingName = (name: string): string => name.replace(/\d+\spiece\s/i, '');
