import { Dimensions, ScrollView, StyleSheet, View } from 'react-native';
import { testIds } from '#/foundation/texts/testIds';
import { SkeletonBars } from './SkeletonBars';
import { SkeletonCard } from './SkeletonCard';
import { SkeletonShapes } from './SkeletonShapes';

const screenWidth = Dimensions.get('screen').width;
const cards = [0, 1, 2, 3];

/** Menu cards while they load. With `showHeader`, each has a section title. */
export function SkeletonMenuCardList({ showHeader = false }: { showHeader?: boolean }) {
  return (
    <ScrollView
      style={styles.list}
      contentContainerStyle={styles.cards}
      showsVerticalScrollIndicator={false}
      testID={testIds.menu.skeletonLoaders.menuCards}
    >
      {cards.map((card) => (
        <View key={card}>
          {showHeader && <SectionHeader />}
          <SkeletonCard style={styles.card}>
            <SkeletonShapes height={128}>
              <SkeletonBars bars={[[0, 0, screenWidth - 48, 140, 12]]} />
            </SkeletonShapes>
            <SkeletonShapes height={107}>
              <SkeletonBars
                bars={[
                  [16, 35, screenWidth - 150, 9, 6],
                  [16, 69, screenWidth - 175, 9, 6],
                ]}
              />
            </SkeletonShapes>
          </SkeletonCard>
        </View>
      ))}
    </ScrollView>
  );
}

function SectionHeader() {
  return (
    <View style={styles.header}>
      <SkeletonShapes height={36}>
        <SkeletonBars
          bars={[
            [0, 0, screenWidth - 250, 36, 8],
            [230, 7, screenWidth - 280, 22, 8],
          ]}
        />
      </SkeletonShapes>
    </View>
  );
}

/** How far the shadow of a card reaches sideways. */
const shadowReach = 12;

const styles = StyleSheet.create({
  // A scroll view cuts off what lies beside it, so it reaches as far as the cards' shadows.
  list: { flex: 1, marginHorizontal: -shadowReach },
  cards: { paddingHorizontal: shadowReach },
  header: { marginBottom: 22, borderRadius: 12 },
  card: { marginBottom: 32 },
});
