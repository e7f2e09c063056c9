import { StyleSheet, View } from 'react-native';
import { appCopy } from '#/foundation/texts/copy';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { Typography } from '#/ui/Typography';

type MenuHubTitleBarProps = {
  title: string;
  onPress?: () => void;
  label?: string;
  hint?: string;
  testId?: string;
  seeAllLink?: boolean;
};

export function MenuHubTitleBar({
  title,
  onPress,
  label,
  hint,
  testId,
  seeAllLink = true,
}: MenuHubTitleBarProps) {
  return (
    <View style={styles.bar}>
      <Typography.HeaderTwo accessibilityRole="header">{title}</Typography.HeaderTwo>
      {seeAllLink && (
        <InlineTextButton
          title={appCopy.seeAll}
          onPress={onPress}
          testID={testId}
          accessibilityLabel={label}
          accessibilityHint={hint}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: 32, paddingBottom: 12 },
});
