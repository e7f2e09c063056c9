import { colors } from '#/foundation/look/colors';
import { appCopy } from '#/foundation/texts/copy';
import { Typography } from '#/ui/Typography';

/** Shown at the end of rows that are sold out. */
export const SoldOut = ({ testID }: { testID?: string }) => (
  <Typography.SmallParagraph style={{ color: colors.neutral.black700 }} testID={testID}>
    {appCopy.outOfStockUppercase}
  </Typography.SmallParagraph>
);
