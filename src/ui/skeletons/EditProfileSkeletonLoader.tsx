/*
 * Draws four identical field placeholders one below the other and a wide rounded bar after them.
 * The line of each field and the last bar keep equal margins on both sides of the window.
 */
import { Fragment } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SkeletonBars } from './SkeletonBars';
import { SkeletonShapes } from './SkeletonShapes';
import { Spacer } from '../Spacer';

/** The room below each of the four text fields. */
const roomBelowFields = [25, 25, 25, 50];

/** The profile form while the customer's record loads. */
export function EditProfileSkeletonLoader() {
  const { width } = useWindowDimensions();
  // A field is a short bar over a thin line, which runs from 24 to 376 in a window 400 wide.
  return (
    <View style={styles.form}>
      <Spacer height={25} />
      {roomBelowFields.map((room, index) => (
        <Fragment key={index}>
          <SkeletonShapes width={width} height={60}>
            <SkeletonBars
              bars={[
                [24, 10, 75, 15, 8],
                [24, 55, width - 48, 3, 2],
              ]}
            />
          </SkeletonShapes>
          <Spacer height={room} />
        </Fragment>
      ))}
      <SkeletonShapes width={width} height={50}>
        <SkeletonBars bars={[[36, 0, width - 72, 50, 25]]} />
      </SkeletonShapes>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
