/*
 * Composes the artwork of a rewards programme from shared outlines: a shield with two stars, the
 * programme's name and single stars. The banner, the icon and the filled version each place the
 * same emblem and name in a view box of their own, and the helpers turn those boxes into
 * transforms. Colours come from the user of each helper, so one set of paths serves dark and light
 * grounds.
 */
import { StyleSheet, View } from 'react-native';
import { G, Path, Rect } from 'react-native-svg';
import { type BoxProps, intoBox } from './BrandMark';
import { Canvas } from './Canvas';
import { digitOne, digitTwo, dollarSign, programmeName, stackedProgrammeName } from './lettering';
import { StarCluster, StarShape } from './stars';

type VellRewardsButtonIconProps = { backgroundColor?: string; borderRadius?: number };

/**
 * The two props style the area around the pill, not the pill, which stays black. Its corner radius
 * of 25 is half its height and makes the ends fully round.
 */
export function VellRewardsButtonIcon({
  backgroundColor = 'transparent',
  borderRadius = 0,
}: VellRewardsButtonIconProps) {
  return (
    <View style={[styles.container, { backgroundColor, borderRadius }]}>
      <Canvas width={87} height={50}>
        <Rect width={87} height={50} rx={25} fill="#000" />
        <Path d={stackedProgrammeName} transform="translate(17 12)" fill="#fff" />
        <StarCluster color="#E4D091" transform="translate(55.57 11.24) scale(1.083 1.06)" />
      </Canvas>
    </View>
  );
}

/**
 * Everything but the stars is white and needs a darker ground. The name starts at 34.2, inside the
 * emblem's box that ends at 40.2, because the shield has tapered by that height.
 */
export function VellRewardsBanner() {
  return (
    <Canvas width={247} height={53} viewBox="0 0 247 53">
      <Emblem x={1.2} y={0.6} width={39} height={51.6} color="white" starColor="#EF3E42" />
      <ProgrammeName x={34.2} y={14.7} width={211.2} height={25.8} color="white" />
    </Canvas>
  );
}

export function VellRewardsIcon() {
  return (
    <Canvas width={178} height={38} viewBox="0 0 178 38">
      <Emblem x={0.85} y={0.45} width={28.25} height={36.95} color="white" starColor="#EF3E42" />
      <ProgrammeName x={31} y={10.9} width={146.6} height={17.7} color="white" />
    </Canvas>
  );
}

type VellRewardsFilledProps = { width?: number; height?: number };

/**
 * The layout stays in 141 by 30 units whatever size is asked for, so 282 by 60 doubles the lines
 * too. The four lines start at different places but all end at x 140.3, as in 25.1 + 115.2 and
 * 14.6 + 125.7; change `x` and `width` together.
 */
export function VellRewardsFilled({ width = 141, height = 30 }: VellRewardsFilledProps) {
  return (
    <Canvas width={width} height={height} viewBox="0 0 141 30">
      <Emblem x={0.7} y={0.35} width={22.2} height={29.15} color="#EF3E42" starColor="white" />
      <ProgrammeName x={19.5} y={8.3} width={120.6} height={14.6} color="black" />
      <Rect x={25.1} y={2.9} width={115.2} height={1} rx={0.5} fill="#EF3E42" />
      <Rect x={23.6} y={5.45} width={116.7} height={0.48} rx={0.24} fill="black" />
      <Rect x={16.4} y={25.7} width={123.9} height={0.5} rx={0.25} fill="black" />
      <Rect x={14.6} y={28} width={125.7} height={1} rx={0.5} fill="#EF3E42" />
    </Canvas>
  );
}

/** One dollar earns two points. */
export function VellRewardsPromoText() {
  // The dollar sign and the digits carry their positions in their own path data. The stars follow
  // them and so lie on top wherever they touch.
  return (
    <Canvas width={188} height={75} viewBox="0 0 188 75">
      <G fill="#131313">
        <Path d={dollarSign} />
        <Path d={digitOne} />
        <Path d={digitTwo} />
        <EqualsSign x={49.6} />
        <EqualsSign x={121.6} />
      </G>
      <StarShape x={102} y={18.9} width={12.9} height={11.8} color="#EF3E42" outline="white" />
      <StarShape x={79} y={37.4} width={12.9} height={11.9} color="#EF3E42" outline="white" />
      <Emblem x={154} y={16.8} width={34} height={40.6} color="#EF3E42" starColor="white" />
    </Canvas>
  );
}

/**
 * Sets no fill, so the bars take the colour of the group around them.
 */
function EqualsSign({ x }: { x: number }) {
  return (
    <>
      <Rect x={x} y={30.5} width={26.8} height={5} rx={1.2} />
      <Rect x={x} y={39.5} width={26.8} height={5} rx={1.2} />
    </>
  );
}

/**
 * The lettering is designed in 120.6 by 14.6, which is exactly the box in the filled version.
 */
function ProgrammeName({ color, ...box }: BoxProps & { color: string }) {
  return <Path d={programmeName} transform={intoBox(box, 120.6, 14.6)} fill={color} />;
}

/** The programme's shield with its two stars, drawn in 22.2 x 29.15. */
function Emblem({ color, starColor, ...box }: BoxProps & { color: string; starColor: string }) {
  // The stars' boxes count in the shield's units, and the group's transform carries them along, so
  // callers place only the whole emblem.
  return (
    <G transform={intoBox(box, 22.2, 29.15)}>
      <Path d={SHIELD} fill={color} />
      <StarShape x={5.6} y={5.55} width={8.7} height={8.7} color={starColor} />
      <StarShape x={8.1} y={15.75} width={6.2} height={6.1} color={starColor} />
    </G>
  );
}

/**
 * The outline spans the 22.2 by 29.15 that the emblem gives as its design size; a redrawn shield
 * must keep that size or change it there too.
 */
const SHIELD =
  'M11.1 0c2.4 1.7 5.9 2.6 10.1 2.6.9 0 1.3.9.8 1.6-2.3 2.1-4.6 3.3-4.7 6.2-.2 8-2.5 14-5.5 18.4a.92.92 0 0 1-1.4 0C7.4 24.4 5.1 18.4 4.9 10.4 4.8 7.5 2.5 6.3.2 4.2-.3 3.5.1 2.6 1 2.6 5.2 2.6 8.7 1.7 11.1 0Z';

/**
 * The percentages refer to the parent, which therefore needs a height of its own.
 */
const styles = StyleSheet.create({
  container: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
});
