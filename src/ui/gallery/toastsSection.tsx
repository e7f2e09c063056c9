/*
 * Shows toasts in two ways: a button raises a live one through showToast, and renderers from both
 * configs are called directly, so that their results stand still on the page. One request feeds
 * them all, and ToastHost gets the same config as the first list.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { showToast, ToastHost } from '#/platform/toast';
import type { GallerySection } from './GallerySection';
import { Button } from '../Button';
import { ButtonType } from '../ButtonType';
import { CustomModalToastConfig } from '../CustomModalToastConfig';
import { CustomToastConfig } from '../CustomToastConfig';
import { Specimen } from './Specimen';

/**
 * Holds no type, because the direct calls pick the renderer by key; the button adds successToast
 * itself.
 */
const request = {
  text1: 'Your address was saved',
  text2: 'We will suggest it the next time you order delivery.',
  props: { dismissable: true },
};

export const toastsSection: GallerySection = {
  name: 'Toasts',
  // The same key may occur in both lists, since React compares keys only among the items of one
  // array.
  Specimens: () => (
    <>
      <Specimen name="Raise one">
        <Button
          title="Show a Toast"
          buttonType={ButtonType.Secondary}
          onPress={() => showToast({ type: 'successToast', ...request })}
        />
      </Specimen>
      {Object.entries(CustomToastConfig).map(([type, renderToast]) => (
        <Specimen key={type} name={type}>
          <View style={styles.ground}>{renderToast(request)}</View>
        </Specimen>
      ))}
      {(['successToast', 'infoToast', 'errorToast'] as const).map((type) => (
        <Specimen key={type} name={`${type} inside a modal screen`}>
          <View style={styles.ground}>{CustomModalToastConfig[type](request)}</View>
        </Specimen>
      ))}
      <ToastHost config={CustomToastConfig} />
    </>
  ),
};

const styles = StyleSheet.create({
  ground: {
    marginHorizontal: -24,
    paddingTop: 52,
    paddingBottom: 12,
    backgroundColor: colors.neutral.black200,
  },
});
