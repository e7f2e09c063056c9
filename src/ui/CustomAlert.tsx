import { useImperativeHandle, useState, type Ref } from 'react';
import { ActivityIndicator, Modal, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { BlurView } from './BlurView';
import { Button } from './Button';
import { ButtonType } from './ButtonType';
import type { CustomAlertHandle, CustomAlertOptions } from './customAlert';
import { DoubleTapCatcher } from './DoubleTapCatcher';
import { AlertTriangle } from './icons/alertMarks';
import { OverlayHeading } from './OverlayHeading';
import { Typography } from './Typography';
import { useOrientation } from './useOrientation';
import { WebViewModal } from './WebViewModal';

/** The app's only alert. It is closed by its own buttons or by `customAlertHide`, not by the back button. */
export function CustomAlert({ ref }: { ref?: Ref<CustomAlertHandle> }) {
  const [options, setOptions] = useState<CustomAlertOptions>();
  const [shown, setShown] = useState<'alert' | 'details'>();
  const [isBusy, setIsBusy] = useState(false);

  const hide = () => {
    setShown(undefined);
    setIsBusy(false);
  };
  useImperativeHandle(ref, () => ({
    show(next) {
      setOptions(next);
      setShown('alert');
      setIsBusy(false);
    },
    hide(only = options) {
      if (only === options) hide();
    },
  }));

  if (!options) return null;
  const pressRedButton = () => {
    options.onRedButtonPress?.();
    hide();
  };
  const pressTransparentButton = () => {
    options.onTransparentButtonPress?.();
    if (options.suppressHideOnTransparentButtonPress) setIsBusy(true);
    else hide();
  };

  return (
    <>
      <Modal
        transparent
        visible={shown === 'alert'}
        animationType="fade"
        statusBarTranslucent
        navigationBarTranslucent
      >
        <AlertBody
          options={options}
          isBusy={isBusy}
          onRedButtonPress={pressRedButton}
          onTransparentButtonPress={pressTransparentButton}
          onMoreDetailsPress={() => setShown('details')}
        />
        <DoubleTapCatcher />
      </Modal>
      <WebViewModal
        source={options.webViewLink}
        visible={shown === 'details'}
        // Not if the alert has been closed meanwhile, because it belonged to another screen.
        onClose={() => setShown((current) => current && 'alert')}
      />
    </>
  );
}

type AlertBodyProps = {
  options: CustomAlertOptions;
  isBusy: boolean;
  onRedButtonPress: () => void;
  onTransparentButtonPress: () => void;
  onMoreDetailsPress: () => void;
};

function AlertBody({ options, isBusy, ...handlers }: AlertBodyProps) {
  const { isLandscape } = useOrientation();
  const {
    title = '',
    subTitle = '',
    redButtonText = '',
    transparentButtonText = '',
    showAlertIcon = true,
    shouldShowRedButton = true,
    shouldShowTransparentButton = true,
    alertIconColor = colors.primary.red700,
    webViewLink,
  } = options;

  return (
    <>
      <BlurView />
      <View style={styles.layer} testID={testIds.customAlert.container}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.centred}>
          <View style={styles.row}>
            <ScrollView style={[styles.column, isLandscape && styles.landscapeColumn]}>
              <View style={[styles.card, shouldShowRedButton && styles.cardWithButton]}>
                {showAlertIcon && <AlertTriangle width={68} height={68} color={alertIconColor} />}
                <OverlayHeading
                  as={Typography.SmallParagraphBold}
                  style={styles.title}
                  testID={testIds.customAlert.title}
                >
                  {title}
                </OverlayHeading>
                <Typography.SmallParagraph style={styles.subTitle} testID={testIds.customAlert.subTitle}>
                  {subTitle}
                </Typography.SmallParagraph>
                {webViewLink && (
                  <TouchableOpacity
                    onPress={handlers.onMoreDetailsPress}
                    accessibilityRole="link"
                    accessibilityLabel={labels.customAlert.webLinkModal}
                    accessibilityHint={hints.customAlert.webLinkModal(webViewLink)}
                  >
                    <Typography.SmallParagraphBold style={styles.link}>
                      {appCopy.customAlert.moreDetails}
                    </Typography.SmallParagraphBold>
                  </TouchableOpacity>
                )}
                {shouldShowRedButton && (
                  <View style={styles.buttonRow}>
                    <Button
                      title={redButtonText}
                      buttonType={ButtonType.Primary}
                      onPress={handlers.onRedButtonPress}
                      disabled={isBusy}
                      containerStyle={styles.button}
                      testID={testIds.customAlert.redButton}
                      accessibilityLabel={labels.customAlert.redButton(redButtonText)}
                      accessibilityHint={hints.customAlert.redButton(redButtonText)}
                    />
                  </View>
                )}
              </View>
            </ScrollView>
          </View>
          {shouldShowTransparentButton && (
            <TouchableOpacity
              onPress={handlers.onTransparentButtonPress}
              disabled={isBusy}
              activeOpacity={0.75}
              hitSlop={12}
              style={styles.transparentButton}
              testID={testIds.customAlert.transparentButton}
              accessibilityRole="button"
              accessibilityLabel={labels.customAlert.transparentButton(transparentButtonText)}
              accessibilityHint={hints.customAlert.transparentButton(transparentButtonText)}
            >
              <Typography.LargeParagraphBold style={[styles.transparentCaption, isBusy && styles.dimmed]}>
                {transparentButtonText}
              </Typography.LargeParagraphBold>
              <ActivityIndicator
                aria-hidden={!isBusy}
                color={colors.neutralUtility.white}
                style={[styles.spinner, !isBusy && styles.hidden]}
              />
            </TouchableOpacity>
          )}
        </ScrollView>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(19, 19, 19, 0.92)' },
  scroll: { flex: 1 },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center' },
  column: { flex: 1 },
  landscapeColumn: { maxWidth: '70%', paddingTop: 24 },
  card: {
    alignItems: 'center',
    marginHorizontal: 24,
    paddingTop: 24,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: colors.neutralUtility.white,
  },
  cardWithButton: { paddingBottom: 24 },
  title: { marginTop: 16, marginBottom: 12, textAlign: 'center' },
  subTitle: { paddingHorizontal: 12, paddingBottom: 24, textAlign: 'center' },
  link: { color: colors.info.blue700, paddingBottom: 32 },
  buttonRow: { flexDirection: 'row', alignSelf: 'stretch' },
  button: { flex: 1 },
  transparentButton: { marginTop: 16, alignItems: 'center' },
  transparentCaption: { color: colors.neutralUtility.white },
  dimmed: { opacity: 0.75 },
  spinner: { marginTop: 12 },
  hidden: { opacity: 0 },
});
