import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { BottomShadow } from '#/ui/icons/shadowStrips';
import { Typography } from '#/ui/Typography';

/** The tab bar, with a red line that moves with the pager. Tabs without a label are hidden. */
export function PaymentTabBar({ state, descriptors, navigation, position }: MaterialTopTabBarProps) {
  const places = state.routes.map((_, place) => place);
  const latest = state.history.at(-1)?.key;

  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        {state.routes.map((route, index) => {
          const label = descriptors[route.key]?.options.tabBarLabel;
          if (typeof label !== 'string') return null;
          const isCurrent = state.index === index;
          const isLatest = route.key === latest;
          const Label = isLatest ? Typography.SmallParagraphBold : Typography.SmallParagraphSemiBold;
          const opacity = position.interpolate({
            inputRange: places,
            outputRange: places.map((place) => Number(place === index)),
          });

          const press = () => {
            const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
            if (!isCurrent && !event.defaultPrevented) navigation.navigate(route.name, route.params);
          };

          return (
            <Pressable
              key={route.key}
              accessibilityRole="button"
              aria-selected={isCurrent}
              testID={route.name}
              onPress={press}
              onLongPress={() => navigation.emit({ type: 'tabLongPress', target: route.key })}
              style={styles.button}
            >
              <Label style={[styles.label, isLatest && styles.latest]}>{label}</Label>
              <Animated.View style={[styles.indicator, { opacity }]} />
            </Pressable>
          );
        })}
      </View>
      <BottomShadow />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { marginTop: spacing.spaceSix },
  row: { flexDirection: 'row' },
  button: { marginLeft: spacing.spaceFive },
  label: { marginBottom: spacing.spaceTwo },
  latest: { color: colors.primary.red700 },
  indicator: {
    height: 6,
    backgroundColor: colors.primary.red700,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
});
