import { useWindowDimensions, View } from 'react-native';
import { Circle, Path, Rect } from 'react-native-svg';
import { testIds } from '#/foundation/texts/testIds';
import { Canvas } from '#/ui/icons/Canvas';
import { Loader } from './Loader';
import { CurrentStep } from './orderProgress';

export const CircleRadius = { circleSmall: 16, circleLarge: 24 } as const;

const pending = '#CFCECC';
const current = '#E21216';
const passed = '#FFADAF';
const inOrder: readonly (CurrentStep | undefined)[] = Object.values(CurrentStep);

type DeliveryOrderProgressBarProps = { step?: CurrentStep; height: number };

/** Three circles on a line. Completed steps are pale, the current one is large and animated. */
export function DeliveryOrderProgressBar({ step, height }: DeliveryOrderProgressBarProps) {
  const { width } = useWindowDimensions();
  const middle = width / 2;
  const place = inOrder.indexOf(step);
  const colorAt = (circle: number) => {
    if (place < 0 || circle > place) return pending;
    return circle === place ? current : passed;
  };
  const radiusAt = (circle: number) => CircleRadius[circle === place ? 'circleLarge' : 'circleSmall'];
  const [r1, r2, r3] = [radiusAt(0), radiusAt(1), radiusAt(2)];
  const { circleSmall } = CircleRadius;

  return (
    <View style={{ height }} testID={testIds.menu.orderConfirmationActionSheet.progressBar}>
      <Canvas width="100%" height="100%" viewBox={`0 0 ${width} 24`} style={{ overflow: 'visible' }}>
        <Circle cx={r1} cy={12} r={r1} fill={colorAt(0)} />
        {step === CurrentStep.received && (
          <Path
            d="M11.428 22.588 0 11.748l3.222-3.056 8.206 7.76L28.78 0 32 3.08 11.428 22.586Z"
            transform="translate(8 2)"
            fill="#fff"
            fillRule="evenodd"
          />
        )}
        <Rect
          x={2 * r1 + 6}
          y={10}
          width={Math.max(0, middle - 2 * (r1 + r2) + 6)}
          height={4}
          fill={step === CurrentStep.received ? pending : passed}
        />
        <Circle cx={middle} cy={12} r={circleSmall} fill={colorAt(1)} />
        {step === CurrentStep.preparing && <Loader x={middle} />}
        <Rect
          x={middle + r2 + 4}
          y={10}
          width={Math.max(0, middle - 2 * (r2 + r3) + 6)}
          height={4}
          fill={step === CurrentStep.onTheWay ? passed : pending}
        />
        <Circle cx={width - r3} cy={12} r={circleSmall} fill={colorAt(2)} />
        {step === CurrentStep.onTheWay && <Loader x={width - 24} />}
      </Canvas>
    </View>
  );
}
