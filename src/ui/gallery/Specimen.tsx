/*
 * Lays out one labelled example for the gallery: a small text with the name, and below it a stage
 * that holds the children 16 apart. Both flags default to false and only add styles to that stage.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { Typography } from '../Typography';

type SpecimenProps = {
  name: string;
  children: ReactNode;
  onDark?: boolean;
  /** Side by side, or one below the other at full width. */
  inRow?: boolean;
};

export function Specimen({ name, children, onDark = false, inRow = false }: SpecimenProps) {
  return (
    <View style={styles.specimen}>
      <Typography.HintText style={styles.name}>{name}</Typography.HintText>
      <View style={[styles.stage, onDark && styles.dark, inRow && styles.row]}>{children}</View>
    </View>
  );
}

/**
 * Side padding of 24 comes from here, so children that must reach the edges undo it with a margin
 * of -24.
 */
const styles = StyleSheet.create({
  specimen: { paddingHorizontal: 24, paddingBottom: 24 },
  name: { color: colors.neutral.black700, paddingBottom: 8 },
  stage: { gap: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  dark: { padding: 16, borderRadius: 16, backgroundColor: colors.neutral.black900 },
});
