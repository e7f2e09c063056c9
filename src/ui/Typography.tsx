/*
 * Turns style objects into text components and collects them in one table, from which a screen
 * picks a look by name. Most entries come from `preset`, which registers a style once and returns
 * a component that applies it. The three animated entries are getters that wrap a preset and keep
 * the result in a map. `preset` and the two components with props of their own are function
 * declarations, which are hoisted, so the table can use them although they are written below it.
 */
import type { Ref } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { createAnimatedComponent } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';

const { black900, black800, black700 } = colors.neutral;

/**
 * The ref is declared as an ordinary prop. The components here do not pick it out, so it goes on
 * to `Text` with the other props.
 */
export type TypographyProps = TextProps & { ref?: Ref<Text> };

const display = { fontFamily: 'BrevaroFont-Regular', fontStyle: 'normal', fontWeight: '400' } as const;
const regular = { fontFamily: 'OpenSans-Regular', fontStyle: 'normal', fontWeight: '400' } as const;
/**
 * This face and the next two set no `fontWeight`; the family name alone selects the weight. A
 * preset that wants one adds it itself, as `SmallParagraphExtraBold` does with 900.
 */
const light = { fontFamily: 'OpenSans-Light', fontStyle: 'normal' } as const;
const semiBold = { fontFamily: 'OpenSans-SemiBold', fontStyle: 'normal' } as const;
const OpenSansBoldFont = { fontFamily: 'OpenSans-Bold', fontStyle: 'normal' } as const;

const smallParagraph = { ...regular, fontSize: 14, lineHeight: 20, color: black900 } as const;
const hint = { ...regular, fontSize: 12, lineHeight: 18, color: black900 } as const;
const headerTwo = { ...display, fontSize: 24, lineHeight: 36, color: black900 } as const;

/**
 * `preset` runs here while the module loads. It is hoisted, but the faces and colours in its
 * argument are not, so they must stay above this line.
 */
const HeaderOne = preset({ ...display, fontSize: 40, color: black900 });
/**
 * Has the face and size of `headerTwo` but not its line height of 36. It serves only
 * `AnimatedHeaderTwo`, which can therefore differ in height from `HeaderTwo`.
 */
const LooseHeaderTwo = preset({ ...display, fontSize: 24, color: black900 });
const HeaderThree = preset({ ...display, fontSize: 20, color: black900 });

type Preset = typeof HeaderOne;
const makeAnimated = (Text: Preset) => createAnimatedComponent(Text);
/**
 * Keyed by the preset. Two reads of a getter must give the same component type, because React
 * unmounts the old element and loses its state when the type changes.
 */
const madeAnimated = new Map<Preset, ReturnType<typeof makeAnimated>>();

/** Created when first used, because loading the animation library would delay the first screen. */
function animated(Text: Preset) {
  // On later reads this stores the component that is already there, which changes nothing.
  const made = madeAnimated.get(Text) ?? makeAnimated(Text);
  madeAnimated.set(Text, made);
  return made;
}

/** The app's text styles. The caller's style overrides the preset. */
export const Typography = {
  TitleText: preset({ ...display, fontSize: 50, lineHeight: 56, letterSpacing: 0.32, color: black900 }),
  HeaderOne,
  HeaderTwo: preset(headerTwo),
  HeaderThree,
  HeaderFour: preset({ ...display, fontSize: 16, color: black900 }),
  HeaderFive: preset({ ...display, fontSize: 14, color: black900 }),
  HeaderSix: preset({ ...display, fontSize: 13, color: black900 }),
  /** The animated ones also accept animated style values. */
  get AnimatedHeaderOne() {
    // Copying the table with a spread would run this getter and the two below it, and so create
    // the animated components at once.
    return animated(HeaderOne);
  },
  get AnimatedHeaderTwo() {
    return animated(LooseHeaderTwo);
  },
  get AnimatedHeaderThree() {
    return animated(HeaderThree);
  },

  HeadlineOneBold: preset({ ...OpenSansBoldFont, fontSize: 18, color: black900 }),
  HeadlineOneSemiBold: preset({ ...semiBold, fontSize: 18, color: black900 }),
  HeadlineOneLight: preset({ ...light, fontSize: 18, color: black900 }),
  HeadlineTwoBold: preset({ ...OpenSansBoldFont, fontSize: 20, color: black900 }),
  HeadlineTwoSemiBold: preset({ ...semiBold, fontSize: 20, color: black900 }),
  HeadlineTwoLight: preset({ ...light, fontSize: 20, color: black900 }),

  SmallParagraph: preset(smallParagraph),
  SmallParagraphSemiBold: preset({ ...semiBold, fontSize: 14, color: black900 }),
  SmallParagraphBold: preset({ ...OpenSansBoldFont, fontSize: 14, color: black900 }),
  SmallParagraphExtraBold: preset({ ...OpenSansBoldFont, fontWeight: '900', fontSize: 14, color: black900 }),
  CardBodyText: preset({ ...smallParagraph, color: black800 }),
  LargeParagraph: preset({ ...regular, fontSize: 16, color: black900 }),
  LargeParagraphLight: preset({ ...regular, fontSize: 16, color: black700 }),
  LargeParagraphSemiBold: preset({ ...semiBold, fontSize: 16, color: black900 }),
  LargeParagraphBold: preset({ ...OpenSansBoldFont, fontSize: 16, color: black900 }),

  HintText: preset(hint),
  HintTextItalic: preset({ ...hint, fontStyle: 'italic' }),
  HintTextAllCapsRegWeight: preset({ ...hint, textTransform: 'uppercase' }),
  HintTextBold: preset({ ...OpenSansBoldFont, fontSize: 12, lineHeight: 18, color: black900 }),
  HintSemiBoldCapitalized: preset({
    ...semiBold,
    fontSize: 14,
    letterSpacing: 0.64,
    textTransform: 'uppercase',
    color: black900,
  }),
  LabelBold: preset({
    fontFamily: 'OpenSans-ExtraBold',
    fontStyle: 'normal',
    fontSize: 14,
    letterSpacing: 0.64,
    textTransform: 'capitalize',
    color: black900,
  }),

  SplashText: preset({
    fontFamily: 'BrevaroFont-Regular',
    fontStyle: 'normal',
    fontSize: 32,
    color: colors.neutralUtility.white,
  }),
  // Adds no style of its own, so the look comes from the caller or from the surrounding text.
  TextTextWrapper: (props: TypographyProps) => <Text {...props} />,
  DealBuilderHeaderText: preset({
    fontFamily: 'Open Sans',
    fontStyle: 'normal',
    fontWeight: '600',
    fontSize: 14,
    lineHeight: 36,
    letterSpacing: 1.12,
    textTransform: 'uppercase',
    color: black900,
  }),
  FormLabelText: preset({
    fontFamily: 'Open Sans',
    fontStyle: 'normal',
    fontWeight: '600',
    fontSize: 14,
    lineHeight: 21,
    textAlign: 'center',
  }),
  MediumCartTitle: preset({
    fontFamily: 'Open Sans',
    fontStyle: 'normal',
    fontWeight: '300',
    fontSize: 20,
    lineHeight: 28,
    color: black900,
  }),
  UISubheader02,
  InterstitialTitle,

  OpenSansBoldFont,
} as const;

/**
 * The style is registered once for each preset, not at each render. The caller's style is taken
 * out of the props and put second, so it replaces single values: `{ marginBottom: 12 }` on
 * `SmallParagraph` leaves size 14 and line height 20 as they are.
 */
function preset(style: TextStyle) {
  const { text } = StyleSheet.create({ text: style });
  return function PresetText({ style: callerStyle, ...props }: TypographyProps) {
    return <Text {...props} style={[text, callerStyle]} />;
  };
}

/**
 * The `color` prop beats the base style but loses to a colour in `style`. Because of `||`, an
 * empty string falls back to `black700` just as undefined does.
 */
function UISubheader02({ color, style, ...props }: TypographyProps & { color?: string }) {
  return <Text {...props} style={[styles.subheader, { color: color || black700 }, style]} />;
}

/**
 * On a small screen the bottom padding goes from 24 to 0. When the flag is false, the list
 * contains `false`, which React Native ignores.
 */
function InterstitialTitle({
  smallScreen = false,
  style,
  ...props
}: TypographyProps & { smallScreen?: boolean }) {
  return <Text {...props} style={[styles.interstitial, smallScreen && styles.onSmallScreen, style]} />;
}

/**
 * May stand below the components that use it, because they read it only when they render, after
 * the module has loaded.
 */
const styles = StyleSheet.create({
  subheader: { ...regular, fontSize: 14, lineHeight: 18, textTransform: 'uppercase' },
  interstitial: {
    ...headerTwo,
    textAlign: 'center',
    marginTop: 100,
    paddingTop: 15,
    paddingHorizontal: 14,
    paddingBottom: 24,
  },
  onSmallScreen: { paddingBottom: 0 },
});
