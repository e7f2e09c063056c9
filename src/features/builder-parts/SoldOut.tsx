import { colors } from '#/foundation/look/colors';
import { appCopy } from '#/foundation/texts/copy';
import { Typography } from '#/ui/Typography';

/** Stands at the end of a row that can't be chosen. */
export const SoldOut = ({ testID }: { testID?: string }) => (
  <Typography.SmallParagraph style={{ color: colors.neutral.black700 }} testID={testID}>
    {appCopy.outOfStockUppercase}
  </Typography.SmallParagraph>
);
