import { Image, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { gifs } from '#/foundation/look/gifs';
import { testIds } from '#/foundation/texts/testIds';

/** The neon sign that greets the customer; also shown while the stored session is read. */
export function SplashScreenContent() {
  return (
    <View style={styles.container} testID={testIds.splashScreen.container}>
      {/* The default shows with the first frame; a browser shows the source itself some renders later. */}
      <Image
        source={gifs.NeonSplashGif}
        defaultSource={gifs.NeonSplashGif}
        style={styles.sign}
        resizeMode="contain"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.neutralUtility.black,
  },
  sign: { width: 253, height: 253, marginBottom: 142 },
});
