import { Modal, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { CustomSpinner } from './CustomSpinner';

/** Covers the screen and blocks touches while something has to finish first. */
export function FullScreenLoader({ isVisible }: { isVisible: boolean }) {
  return (
    <Modal transparent visible={isVisible} animationType="fade" statusBarTranslucent navigationBarTranslucent>
      <View style={styles.veil}>
        <CustomSpinner size="large" color={colors.primary.red700} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', paddingTop: '85%', backgroundColor: 'rgba(255, 255, 255, 0.8)' },
});
