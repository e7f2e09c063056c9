export const colors = {
  primary: {
    red900: '#AF0003',
    red800: '#EF3E42',
    red700: '#E21216',
    red500: '#FF7A7D',
    red300: '#FFADAF',
    red100: '#F4CBCB',
  },
  neutral: {
    black900: '#131313',
    black800: '#424242',
    black700: '#5A5A5A',
    black600: '#898989',
    black500: '#A1A1A1',
    black400: '#B8B8B8',
    black300: '#D0D0D0',
    black200: '#E7E7E7',
    black100: '#F3F3F3',
    /** A pale red in spite of its name: a spinner on a red button is drawn in it. */
    white100: '#F4CBCB',
  },
  neutralUtility: {
    black: '#000000',
    white: '#FFFFFF',
  },
  success: {
    green900: '#1C6B13',
    green700: '#238618',
    green500: '#4AB53E',
    green300: '#7DCC74',
    green100: '#C4E8C0',
  },
  info: {
    blue900: '#113E7B',
    blue700: '#226DCC',
    blue500: '#3D7ACC',
    blue300: '#79A2DA',
    blue100: '#DBE4F0',
  },
  warning: {
    orange900: '#C05107',
    orange700: '#E6740A',
    orange500: '#F4A358',
    orange300: '#FBD0A9',
    orange100: '#FAE4D0',
  },
  vellRewards: {
    gold: '#E8D088',
  },
  accents: {
    babyBlue: '#85DAFF',
    brightGreen: '#B2FC79',
    neonPink: '#EF3E42',
    marigold: '#E8A82B',
  },
  shadows: {
    lightGray: '#E5E5E5',
  },
  transparent: {
    black900: 'rgba(0,0,0,0.9)',
    black800: 'rgba(0,0,0,0.8)',
    black700: 'rgba(0,0,0,0.7)',
    black600: 'rgba(0,0,0,0.6)',
    black500: 'rgba(0,0,0,0.5)',
    black400: 'rgba(0,0,0,0.4)',
    black300: 'rgba(0,0,0,0.3)',
    black200: 'rgba(0,0,0,0.2)',
    black100: 'rgba(0,0,0,0.1)',
  },
  utilities: {
    blue: '#266DCC',
  },
} as const;
