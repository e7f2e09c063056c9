/*
 * Gives each type of button a flat table of twelve colours: label, background and border, at rest
 * and pressed, on light and on dark. The keys are composed of those parts, and the compiler
 * demands all twelve in each table. A map at the end leads from the button type to its table,
 * while the disabled colours stand apart because they do not depend on the type.
 */
import { colors } from '#/foundation/look/colors';
import { ButtonType } from './ButtonType';

const { red900, red700, red100 } = colors.primary;
const { white } = colors.neutralUtility;

/** Each colour at rest and pressed, on a light and on a dark background. */
type ButtonColors = Record<
  `${'label' | 'background' | 'border'}Color${'' | 'Pressed'}${'' | 'OnDark'}`,
  string
>;

/**
 * Filled on both backgrounds, with the colours reversed on dark: a white fill and a red label,
 * which stays `red700` when a press tints the fill.
 */
export const SaucyBtnColors: ButtonColors = {
  labelColor: white,
  labelColorPressed: white,
  labelColorOnDark: red700,
  labelColorPressedOnDark: red700,
  backgroundColor: red700,
  backgroundColorPressed: red900,
  backgroundColorOnDark: white,
  backgroundColorPressedOnDark: red100,
  borderColor: red700,
  borderColorPressed: red700,
  borderColorOnDark: white,
  borderColorPressedOnDark: white,
};

/**
 * See-through at rest and filled while pressed. Label and fill must change together: on dark, a
 * label that stayed white would vanish in the white fill.
 */
export const SaucySecondaryBtnColors: ButtonColors = {
  labelColor: red700,
  labelColorPressed: white,
  labelColorOnDark: white,
  labelColorPressedOnDark: red700,
  backgroundColor: 'transparent',
  backgroundColorPressed: red900,
  backgroundColorOnDark: 'transparent',
  backgroundColorPressedOnDark: white,
  borderColor: red700,
  borderColorPressed: white,
  borderColorOnDark: white,
  borderColorPressedOnDark: red700,
};

/**
 * Differs from the Saucy table only on dark, where the border is red and a press darkens the label
 * to `red900`.
 */
export const PrimaryBtnColors: ButtonColors = {
  labelColor: white,
  labelColorPressed: white,
  labelColorOnDark: red700,
  labelColorPressedOnDark: red900,
  backgroundColor: red700,
  backgroundColorPressed: red900,
  backgroundColorOnDark: white,
  backgroundColorPressedOnDark: red100,
  borderColor: red700,
  borderColorPressed: red700,
  borderColorOnDark: red700,
  borderColorPressedOnDark: red700,
};

/**
 * The border keeps its colour when pressed: red on light, white on dark.
 */
export const SecondaryBtnColors: ButtonColors = {
  labelColor: red700,
  labelColorPressed: white,
  labelColorOnDark: white,
  labelColorPressedOnDark: red900,
  backgroundColor: white,
  backgroundColorPressed: red900,
  backgroundColorOnDark: 'transparent',
  backgroundColorPressedOnDark: white,
  borderColor: red700,
  borderColorPressed: red700,
  borderColorOnDark: white,
  borderColorPressedOnDark: white,
};

/** These override every other state. */
export const DisabledBtnColors = {
  labelColor: colors.neutral.black700,
  backgroundColor: colors.neutral.black400,
};

/**
 * The `Record` type makes a new button type without a table a compile error.
 */
export const buttonColorsByType: Record<ButtonType, ButtonColors> = {
  [ButtonType.Saucy]: SaucyBtnColors,
  [ButtonType.SaucySecondary]: SaucySecondaryBtnColors,
  [ButtonType.Primary]: PrimaryBtnColors,
  [ButtonType.Secondary]: SecondaryBtnColors,
};
