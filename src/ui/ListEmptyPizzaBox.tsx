import { Image, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { Typography } from './Typography';

type ListEmptyPizzaBoxProps = { title?: string; message?: string; testID?: string };

/** Shown in place of an empty list. */
export function ListEmptyPizzaBox({ title, message, testID }: ListEmptyPizzaBoxProps) {
  return (
    <View style={styles.column} testID={testID}>
      <Image source={images.BrevaroBox} style={styles.box} />
      {title && (
        <Typography.SmallParagraphSemiBold style={styles.title}>{title}</Typography.SmallParagraphSemiBold>
      )}
      {message && <Typography.SmallParagraph style={styles.text}>{message}</Typography.SmallParagraph>}
    </View>
  );
}

const text = { textAlign: 'center', color: colors.neutralUtility.black } as const;

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: 60, paddingHorizontal: 24 },
  box: { width: 200, height: 183, marginTop: 96, marginBottom: 8 },
  title: { ...text, paddingBottom: 8 },
  text,
});
