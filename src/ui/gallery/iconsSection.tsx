/*
 * Draws each icon in a grid cell with its name below, enlarged to a common size so that small ones
 * can be judged too. Icons that can't do without certain props get them from a table by name.
 * Enlarged measures its child after layout and then scales it.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import type { GallerySection } from './GallerySection';
import { Icons, RefreshIcon } from '../icons/Icons';
import { Typography } from '../Typography';

/** The required props of some icons. */
const required: Record<string, object> = {
  IcEyeOff: { color: colors.neutral.black800 },
  IcEyeOn: { color: colors.neutral.black800 },
  VellLane: { source: images.VellLaneLogo },
  VellRewardsStars: { width: 14, height: 13 },
};

/**
 * RefreshIcon is added by hand, under the name shown below it.
 */
const drawings: [name: string, Icon: ComponentType<object>][] = [
  ...Object.entries(Icons as Record<string, ComponentType<object>>),
  ['RefreshIcon', RefreshIcon],
];

export const iconsSection: GallerySection = {
  name: 'Icons',
  // For a name that is not in the table, the spread gets undefined and adds no props.
  Specimens: () => (
    <View style={styles.sheet}>
      {drawings.map(([name, Icon]) => (
        <View key={name} style={styles.cell}>
          <Enlarged>
            <Icon {...required[name]} />
          </Enlarged>
          <Typography.HintText style={styles.name}>{name}</Typography.HintText>
        </View>
      ))}
    </View>
  ),
};

/** The background is grey, because some icons are white and others black. */
function Enlarged({ children }: { children: React.ReactNode }) {
  const [scale, setScale] = useState(1);
  return (
    <View style={styles.stage}>
      <View
        style={{ transform: [{ scale }] }}
        onLayout={({ nativeEvent: { layout } }) => {
          // A transform doesn't change the layout, so the size measured here stays the icon's own
          // and the scale doesn't feed back into it. An icon of 24 by 12 gets 88 / 24, about 3.67,
          // and is drawn 88 by 44.
          const longer = Math.max(layout.width, layout.height);
          // An empty layout keeps the scale of 1, as dividing by 0 would give Infinity.
          if (longer > 0) setScale(room / longer);
        }}
      >
        {children}
      </View>
    </View>
  );
}

/**
 * The longer side of an enlarged icon, which leaves 12 on either side in a stage of 112.
 */
const room = 88;

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 24 },
  cell: { width: 112 },
  stage: {
    height: 112,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: colors.neutral.black400,
  },
  name: { paddingVertical: 4, textAlign: 'center', color: colors.neutral.black700 },
});
