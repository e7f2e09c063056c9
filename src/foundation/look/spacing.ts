export const spacing = {
  spaceOne: 4,
  spaceTwo: 8,
  spaceThree: 12,
  spaceFour: 16,
  spaceFive: 24,
  spaceSix: 32,
  spaceSeven: 40,
  spaceEight: 48,
  spaceNine: 56,
  spaceTen: 64,
  spaceEleven: 96,
  spaceTwelve: 160,
} as const;
