import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { CategoryButton } from '#/ui/CategoryButton';
import { Typography } from '#/ui/Typography';
import { UpchargeView } from '#/ui/UpchargeView';

type ModifierPillProps<Modifier extends { name: string }> = {
  modifier: Modifier;
  isSelected: boolean;
  onPress: (modifier: Modifier) => void;
  /** In cents. */
  upchargePrice?: number;
  testId?: string;
};

/** An option as a pill, with its extra price. */
export function ModifierPill<Modifier extends { name: string }>({
  modifier,
  isSelected,
  onPress,
  upchargePrice = 0,
  testId,
}: ModifierPillProps<Modifier>) {
  const [isPressed, setIsPressed] = useState(false);
  const color = isPressed ? colors.neutralUtility.white : colors.neutralUtility.black;
  const Name = isSelected ? Typography.SmallParagraphBold : Typography.SmallParagraph;

  return (
    <CategoryButton
      title={modifier.name}
      isSelected={isSelected}
      onPress={() => onPress(modifier)}
      handlePressIn={() => setIsPressed(true)}
      handlePressOut={() => setIsPressed(false)}
      testId={testId}
    >
      <View style={styles.content}>
        <Name style={{ color }}>{modifier.name}</Name>
        {upchargePrice > 0 && <UpchargeView upchargePrice={upchargePrice} styles={{ text: { color } }} />}
      </View>
    </CategoryButton>
  );
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', columnGap: spacing.spaceOne },
});
