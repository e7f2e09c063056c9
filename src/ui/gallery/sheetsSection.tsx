/*
 * Shows what slides or lies over a screen: the info sheet, the web page modal, the frame of a
 * sheet and the blur. InfoSheet is opened by a call to showInfoSheet and is not mounted here,
 * while each web page modal is rendered next to its button and opened through state. The frame,
 * the skeleton and the blur are drawn in place inside ordinary boxes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import type { GallerySection } from './GallerySection';
import { BlurView } from '../BlurView';
import { Button } from '../Button';
import { ButtonType } from '../ButtonType';
import { showInfoSheet } from '../infoSheetRef';
import { Modal } from '../Modal';
import { WebViewSkeletonLoader } from '../skeletons/WebViewSkeletonLoader';
import { Typography } from '../Typography';
import { WebViewModal } from '../WebViewModal';
import { Specimen } from './Specimen';

export const sheetsSection: GallerySection = {
  name: 'Sheets',
  // The page to open is the site's own origin, which needs a browser but no other server. BlurView
  // comes after the text in its box, so it is drawn over it. The as const keeps the tints as the
  // literals 'light' and 'dark' instead of string, and the intensity follows from them: 25 for
  // light, 50 for dark.
  Specimens: () => (
    <>
      <Specimen name="InfoSheet">
        <Button
          title="About Garlic Knots"
          buttonType={ButtonType.Secondary}
          onPress={() =>
            showInfoSheet({
              title: 'Garlic Knots',
              description:
                'Eight knots of our dough, baked until golden, brushed with garlic butter and dusted with parsley.',
            })
          }
        />
      </Specimen>
      <Specimen name="WebViewModal">
        <PageButton title="Open a Page" source={`${location.origin}/`} />
        <PageButton title="Open Without a Page" />
      </Specimen>
      <Specimen name="WebViewSkeletonLoader">
        <View style={styles.page}>
          <WebViewSkeletonLoader />
        </View>
      </Specimen>
      <Specimen name="Modal, the frame of a sheet screen">
        <View style={styles.sheet}>
          <Modal tapToClose grabberAccessibilityLabel="Close">
            <Typography.HeaderTwo style={styles.sheetTitle}>Order Details</Typography.HeaderTwo>
          </Modal>
        </View>
      </Specimen>
      <Specimen name="BlurView: light at 25, dark at 50">
        {(['light', 'dark'] as const).map((tint) => (
          <View key={tint} style={styles.covered}>
            <Typography.HeaderTwo>Under a veil</Typography.HeaderTwo>
            <BlurView tint={tint} intensity={tint === 'light' ? 25 : 50} />
          </View>
        ))}
      </Specimen>
    </>
  ),
};

/**
 * Each button has its own modal and its own state, so opening one leaves the other closed. The
 * modal stays mounted and follows visible; it has to report its closing through onClose, or the
 * state would stay true and the next press would change nothing. Without a source it gets
 * undefined, the case the second button is there to show.
 */
function PageButton({ title, source }: { title: string; source?: string }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button title={title} buttonType={ButtonType.Secondary} onPress={() => setIsOpen(true)} />
      <WebViewModal source={source} visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

/**
 * The sheet box is 200 high with 24 free at the top, so the frame's upper edge stands out against
 * the grey. The marigold gives the blur a strong colour to work on.
 */
const styles = StyleSheet.create({
  page: { marginHorizontal: -24 },
  sheet: {
    height: 200,
    marginHorizontal: -24,
    paddingTop: 24,
    backgroundColor: colors.neutral.black400,
  },
  sheetTitle: { paddingHorizontal: 24 },
  covered: { padding: 24, alignItems: 'center', backgroundColor: colors.accents.marigold },
});
