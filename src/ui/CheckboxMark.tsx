import { colors } from '#/foundation/look/colors';
import { CheckboxChecked, CheckboxUnchecked } from './icons/controlGlyphs';

/** The box of a checkbox. The surrounding row handles the press. */
export const CheckboxMark = ({ checked, pressed }: { checked: boolean; pressed: boolean }) =>
  checked ? (
    <CheckboxChecked fill={pressed ? colors.primary.red900 : colors.primary.red700} />
  ) : (
    <CheckboxUnchecked fill={pressed ? colors.neutral.black300 : colors.neutral.black100} />
  );
