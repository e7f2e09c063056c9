/*
 * Draws marks for places and ways of collecting an order: a pointer, map discs, a pin picture, a
 * lane image and a car with its hatch open. Within a drawing, later elements cover earlier ones,
 * so the order of the elements matters. The two car sizes supply only path data to one private
 * component, which fixes the order and the colours of the parts. The lane image is the exception
 * to the vectors, as its picture comes from the caller.
 */
import { Image, type ImageSourcePropType } from 'react-native';
import { Circle, Ellipse, G, Path } from 'react-native-svg';
import { colors } from '#/foundation/look/colors';
import { BrandMark } from './BrandMark';
import { Canvas } from './Canvas';
import { wordmarkLine } from './lettering';
import { rounded } from './lines';

export function Location({ isFilled = false }: { isFilled?: boolean }) {
  return (
    <Canvas width={20} height={20}>
      <Path
        d="M3 9.632 17 3l-6.632 14-1.473-5.895Z"
        fill={isFilled ? '#EF3E42' : '#fff'}
        stroke="#EF3E42"
        strokeWidth={1.5}
        {...rounded}
      />
    </Canvas>
  );
}

/**
 * The ring's radius is half a stroke smaller than the disc's, so both end at 16. That leaves 10
 * units free on each side of the 52-unit canvas.
 */
export function SelectedLocation() {
  return (
    <Canvas width={52} height={52}>
      <Circle cx={26} cy={26} r={16} fill="#EF3E42" />
      <Circle cx={26} cy={26} r={15.5} stroke="#F4CBCB" />
      <BrandMark x={15} y={19} width={22} height={6.6} color="#fff" />
      <Path d={wordmarkLine} transform="translate(15 26.9) scale(.22 .241)" fill="#fff" />
    </Canvas>
  );
}

/**
 * Keeps the same free margin of 10 units as the selected mark: (36 - 16) / 2.
 */
export function NonSelectedLocation() {
  return (
    <Canvas width={36} height={36}>
      <Circle cx={18} cy={18} r={8} fill="#EF3E42" />
      <Circle cx={18} cy={18} r={7.5} stroke="#fff" />
    </Canvas>
  );
}

/** The black outlines lie a few points to the left of the red shapes, like a misregistered print. */
export function LocalizationImage() {
  // Around the centre (42.79, 86.04) these radii reach x 79 and y 92.91, the limits of the view
  // box, so a larger ellipse would not fit.
  const ground = { rx: 36.21, ry: 6.87 };
  return (
    <Canvas width={79} height={93} viewBox="0 0 79 93">
      <Ellipse cx={42.79} cy={86.04} {...ground} fill="#ED3B43" />
      <Path d={PIN} fill="#ED3B43" />
      <Circle cx={41.35} cy={30.69} r={21.3} fill="white" />
      <BrandMark x={24.7} y={25.8} width={28.9} height={7.1} color="#ED3B43" />
      <G stroke="black" strokeWidth={3.10484} {...rounded}>
        <Path d="M18.6 79.9C8.4 81 1.9 83 1.9 85.3c0 3.3 15.5 5.9 34.5 5.9s34.5-2.6 34.5-5.9c0-2.3-6.6-4.3-16.8-5.4" />
        <Path d={PIN} transform="translate(-4.5 -.6)" />
        <Circle cx={37.6} cy={30.2} r={21.3} />
      </G>
    </Canvas>
  );
}

/**
 * Serves twice, as the red shape and, shifted, as the black outline, so an edit changes both. It
 * can stand below the component because it is read only on rendering, after the module has loaded.
 */
const PIN =
  'M42.5 2.2C26.76 2.2 14 14.96 14 30.7c0 20.3 20.1 29.8 26.3 50.9.8 2.4 3.6 2.4 4.4 0C50.9 60.5 71 51 71 30.7 71 14.96 58.24 2.2 42.5 2.2Z';

type VellLaneProps = { source: ImageSourcePropType; big?: boolean };

export function VellLane({ source, big = false }: VellLaneProps) {
  // `contain` fits the whole picture into this box without distortion and leaves the rest empty: a
  // 4:1 picture fills 80 by 20, but in the small box it becomes 60 by 15.
  const size = big ? { width: 80, height: 20 } : { width: 62, height: 15 };
  return <Image source={source} style={size} resizeMode="contain" />;
}

export function Curbside() {
  return (
    <OpenCar
      width={26}
      height={25}
      lid="M7.8.5h9.8a1.6 1.6 0 0 1 1.5 1l1.9 4.4H4.4l1.9-4.4a1.6 1.6 0 0 1 1.5-1Z"
      wheels="M3.5 20.5h4V23a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1ZM18.5 20.5h4V23a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1Z"
      body="M4.4 5.8h17.2l2.3 5.1c.7 1.1 1.1 2 1.1 3.3v5.3a1.5 1.5 0 0 1-1.5 1.5h-21A1.5 1.5 0 0 1 1 19.5v-5.3c0-1.3.4-2.2 1.1-3.3ZM7.6 7.5a1 1 0 0 0-.95.7l-1.5 5.6a1.2 1.2 0 0 0 1.15 1.5h13.4a1.2 1.2 0 0 0 1.15-1.5l-1.5-5.6a1 1 0 0 0-.95-.7Z"
      lights="M1 14.5h2.4a.9.9 0 0 1 .9.9v.9a.9.9 0 0 1-.9.9H1M25 14.5h-2.4a.9.9 0 0 0-.9.9v.9a.9.9 0 0 0 .9.9H25"
      bag="translate(9.9 8.5)"
    />
  );
}

/**
 * Has paths of its own instead of a scaled copy of the small car, so the outline keeps its stroke
 * width. Only the bag is shared, and its transform enlarges it by about 1.2.
 */
export function CurbsideLarge() {
  return (
    <OpenCar
      width={31}
      height={30}
      lid="M9 .5h12.5a1.9 1.9 0 0 1 1.8 1.2l2.3 5.6H4.9l2.3-5.6A1.9 1.9 0 0 1 9 .5Z"
      wheels="M4 25h5v3a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1ZM22 25h5v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1Z"
      body="M5.1 7h20.8l2.8 6.2c.9 1.3 1.3 2.4 1.3 4v6.4a1.8 1.8 0 0 1-1.8 1.8H2.8A1.8 1.8 0 0 1 1 23.6v-6.4c0-1.6.4-2.7 1.3-4ZM9 9a1.2 1.2 0 0 0-1.15.9l-1.8 6.8a1.45 1.45 0 0 0 1.4 1.8h16.1a1.45 1.45 0 0 0 1.4-1.8l-1.8-6.8A1.2 1.2 0 0 0 22 9Z"
      lights="M1 17.5h2.9a1.1 1.1 0 0 1 1.1 1.1v1a1.1 1.1 0 0 1-1.1 1.1H1M30 17.5h-2.9a1.1 1.1 0 0 0-1.1 1.1v1a1.1 1.1 0 0 0 1.1 1.1H30"
      bag="translate(11.8 10.3) scale(1.203 1.209)"
    />
  );
}

/** Paths of the parts in the order of drawing; the body has an opening that shows the ground. */
type OpenCarProps = {
  /**
   * The size of the canvas in the units of the part paths. No view box goes with it, so another
   * size needs other paths.
   */
  width: number;
  height: number;
  lid: string;
  wheels: string;
  body: string;
  lights: string;
  /** Where the shopping bag stands. */
  bag: string;
};

/**
 * The body is drawn after the wheels and hides their tops: in the small car the wheels start at y
 * 20.5 and the body ends at 21. The even-odd rule turns the body's second outline into a hole
 * whichever way it runs. The bag stands outside the group, so it gets none of the black stroke.
 */
function OpenCar({ width, height, lid, wheels, body, lights, bag }: OpenCarProps) {
  return (
    <Canvas width={width} height={height}>
      <G fill={colors.neutral.black100} stroke={colors.neutralUtility.black} {...rounded}>
        <Path d={lid} />
        <Path d={wheels} />
        <Path d={body} fillRule="evenodd" />
        <Path d={lights} />
      </G>
      <ShoppingBag transform={bag} />
    </Canvas>
  );
}

/**
 * The bag is 6.9 wide and its bottom lies at y 6.7. Moved down by 8.5 in the small car, it ends at
 * 15.2, just above the opening's lower edge at 15.3.
 */
function ShoppingBag({ transform }: { transform: string }) {
  return (
    <Path
      d="M1.85 2.2a1.6 1.6 0 0 1 3.2 0h1.1a.6.6 0 0 1 .6.55l.15 3.3a.62.62 0 0 1-.62.65H.62A.62.62 0 0 1 0 6.05l.15-3.3a.6.6 0 0 1 .6-.55ZM2.7 2.2h1.5a.75.75 0 0 0-1.5 0Z"
      fillRule="evenodd"
      fill={colors.primary.red700}
      transform={transform}
    />
  );
}
