/** "8 Piece Boneless Wings" gives "Boneless Wings". */
export const removeSizeFromWingName = (name: string): string => name.replace(/\d+\spiece\s/i, '');
