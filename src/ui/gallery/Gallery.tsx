/*
 * Renders a bar of section names above the specimens of the chosen section. The chosen name is the
 * only state: it starts from the hash of the address, and pressing a pill updates both. The
 * providers around the page supply gestures, safe area insets and navigation to the components
 * shown. One `InfoSheet` is mounted beside the specimens, outside their scroll view, and is
 * reached through `infoSheetRef`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/settings/getOptimizelyInstance';
import { ExperimentProvider } from '#/platform/experiments';
import { CategoryButton } from '../CategoryButton';
import { InfoSheet } from '../InfoSheet';
import { infoSheetRef } from '../infoSheetRef';
import { Typography } from '../Typography';
import { sections } from './sections';

/** Shows the components of the design system during development. The address can name a section: "/gallery#Buttons". */
export function Gallery() {
  // The function runs only at mount. A hash of "#Small%20Cards" gives "Small Cards": `slice(1)`
  // drops the "#" and the decoding restores the space.
  const [current, setCurrent] = useState(() => decodeURIComponent(location.hash.slice(1)));
  // An empty or unknown name leads to the first section, so the list must not be empty. The code
  // below compares with `name` and not `current`, so the fallback section is also marked as
  // selected.
  const { name, Specimens } = sections.find((section) => section.name === current) ?? sections[0];

  // The key on the lower scroll view creates a new one for each section, which therefore starts at
  // the top.
  return (
    <GestureHandlerRootView style={styles.screen}>
      <SafeAreaProvider>
        <NavigationContainer>
          <View style={styles.bar}>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.names}
            >
              {sections.map((section) => (
                <CategoryButton
                  key={section.name}
                  title={section.name}
                  isSelected={section.name === name}
                  onPress={() => {
                    // Changes the address without adding a history entry, so a reload opens the
                    // same section. It does not make React render, hence the state is set as well.
                    history.replaceState(null, '', `#${section.name}`);
                    setCurrent(section.name);
                  }}
                />
              ))}
            </ScrollView>
          </View>
          <ScrollView key={name} style={styles.screen} contentContainerStyle={styles.specimens}>
            <Typography.HeaderOne style={styles.title}>{name}</Typography.HeaderOne>
            <Specimens />
          </ScrollView>
          <ExperimentProvider optimizely={getOptimizelyInstance} user={optimizelyUser}>
            <InfoSheet ref={infoSheetRef} />
          </ExperimentProvider>
        </NavigationContainer>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  bar: { borderBottomWidth: 1, borderBottomColor: colors.neutral.black200 },
  names: { paddingRight: 12 },
  specimens: { paddingBottom: 48 },
  title: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 16 },
});
