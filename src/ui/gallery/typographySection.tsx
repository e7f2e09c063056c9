/*
 * Shows sample text in the styles of Typography. Those that need nothing but text come from a
 * loop, so a style added to Typography appears here without an edit, while three others have
 * specimens with props or a ground picked for them.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import type { GallerySection } from './GallerySection';
import { Typography } from '../Typography';
import { Specimen } from './Specimen';

/**
 * Taken out by name so that the loop skips them. OpenSansBoldFont is bound to _ and dropped, so it
 * gets no specimen at all.
 */
const { OpenSansBoldFont: _, SplashText, InterstitialTitle, UISubheader02, ...plainStyles } = Typography;

export const typographySection: GallerySection = {
  name: 'Typography',
  Specimens: () => (
    <>
      {Object.entries(plainStyles).map(([name, Text]) => (
        <Specimen key={name} name={name}>
          <Text>Hand-tossed, 12 slices</Text>
        </Specimen>
      ))}
      <Specimen name="UISubheader02, in its own colour and in a caller's">
        <UISubheader02>Choose your crust</UISubheader02>
        <UISubheader02 color={colors.primary.red700}>Choose your crust</UISubheader02>
      </Specimen>
      <Specimen name="SplashText" onDark>
        <SplashText>Fresh from the oven</SplashText>
      </Specimen>
      <Specimen name="InterstitialTitle, and on a small screen">
        <View style={styles.framed}>
          <InterstitialTitle>Garlic Knots</InterstitialTitle>
        </View>
        <View style={styles.framed}>
          <InterstitialTitle smallScreen>Garlic Knots</InterstitialTitle>
        </View>
      </Specimen>
    </>
  ),
};

const styles = StyleSheet.create({ framed: { borderWidth: 1, borderColor: colors.neutral.black200 } });
