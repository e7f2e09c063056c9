/*
 * Draws six identical groups of three thin lines below a gap at the top, with widths that follow
 * the window.
 */
import { Fragment } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Rect } from 'react-native-svg';
import { testIds } from '#/foundation/texts/testIds';
import { SkeletonShapes } from './SkeletonShapes';
import { Spacer } from '../Spacer';

const paragraphs = [0, 1, 2, 3, 4, 5];

/** Lines of text to come, while a web page loads. */
export function WebViewSkeletonLoader() {
  const { width } = useWindowDimensions();
  // In a window 400 wide the lines are 328, 256 and 300 long, which gives them uneven ends like
  // text. The third ends at 70 + 10 = 80, the full height of the drawing, so the spacer alone
  // makes the room after a paragraph.
  return (
    <View style={styles.page} testID={testIds.accountScreen.webViewSkeletonLoader}>
      <Spacer height={50} />
      {paragraphs.map((paragraph) => (
        <Fragment key={paragraph}>
          <SkeletonShapes width={width} height={80}>
            <Rect x={36} y={10} width={width - 72} height={10} rx={5} />
            <Rect x={36} y={40} width={width - 144} height={10} rx={5} />
            <Rect x={36} y={70} width={width - 100} height={10} rx={5} />
          </SkeletonShapes>
          <Spacer height={25} />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-start' },
});
