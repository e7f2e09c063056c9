/*
 * Runs a small app inside the gallery, so that headers can be seen on screens that scroll and go
 * back. The first route is a list of names, and pressing one navigates to the screen registered
 * under that name. Both the list and the routes are built from the same record of screens, so a
 * new entry there shows up in both. The screens fill their lists with generated rows, and the row
 * count decides whether they appear long, short or empty. A navigation tree and a store of their
 * own keep them apart from whatever surrounds the gallery.
 */
import { NavigationContainer, NavigationIndependentTree, useNavigation } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore } from '@reduxjs/toolkit';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import type { GallerySection } from './GallerySection';
import { AnimatedHeaderScreen } from '../AnimatedHeaderScreen';
import { AnimatedHeaderScreenFlat } from '../AnimatedHeaderScreenFlat';
import { BorderedTextLink } from '../BorderedTextLink';
import { CalorieDisclaimer } from '../CalorieDisclaimer';
import { ListEmptyPizzaBox } from '../ListEmptyPizzaBox';
import { OverflowHeaderMenuList } from '../OverflowHeaderMenuList';
import { ScreenHeader } from '../ScreenHeader';
import { EditProfileSkeletonLoader } from '../skeletons/EditProfileSkeletonLoader';
import { SkeletonCard } from '../skeletons/SkeletonCard';
import { Typography } from '../Typography';

/**
 * Makes rows with ids from 0 and names from 1: entries(2) gives "0" with "Order 1" and "1" with
 * "Order 2". A count of 0 gives an empty array, which the examples without rows rely on.
 */
const entries = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: String(index), name: `Order ${index + 1}` }));

/** Screens that need a navigation stack to go back in. */
const screens: Record<string, ComponentType> = {
  'A form': () => (
    <AnimatedHeaderScreen title="Edit Profile">
      {entries(20).map(({ id, name }) => (
        <BorderedTextLink key={id} text={name} onPress={() => {}} />
      ))}
    </AnimatedHeaderScreen>
  ),
  'A form while it loads': () => (
    <AnimatedHeaderScreen title="Edit Profile" isLoading>
      <EditProfileSkeletonLoader />
    </AnimatedHeaderScreen>
  ),
  'A list': () => <Orders count={30} />,
  'A list a little too long': () => <Orders count={9} />,
  'A list without rows': () => <Orders count={0} />,
  'A menu category': () => <Category count={12} />,
  'A menu category in two columns': () => <Category count={12} numColumns={2} />,
  'A menu category while it loads': () => <Category count={0} />,
  'A sheet': () => (
    <View style={styles.sheet}>
      <ScreenHeader title="CART" />
    </View>
  ),
};

/**
 * One screen for three cases, told apart by count alone. With 0 the data is empty, and
 * ListEmptyComponent takes the place of the rows.
 */
function Orders({ count }: { count: number }) {
  return (
    <AnimatedHeaderScreenFlat
      title="Order History"
      data={entries(count)}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <BorderedTextLink text={item.name} onPress={() => {}} />}
      ListEmptyComponent={<ListEmptyPizzaBox title="No orders yet" message="Your orders will show here." />}
    />
  );
}

/**
 * Leaving numColumns out passes undefined on, so the list uses its own default. With 2, each card
 * also gets halfCard, whose flex of 1 lets the two cards of a row share its width evenly. A count
 * of 0 passes empty data, which is how the loading example is made.
 */
function Category({ count, numColumns }: { count: number; numColumns?: number }) {
  return (
    <OverflowHeaderMenuList
      title="Desserts"
      subtitle="Something sweet"
      data={entries(count)}
      numColumns={numColumns}
      renderItem={({ item }) => (
        <SkeletonCard style={[styles.card, numColumns === 2 && styles.halfCard]}>
          <Typography.SmallParagraph>{item.name}</Typography.SmallParagraph>
        </SkeletonCard>
      )}
      ListFooterComponent={<CalorieDisclaimer />}
    />
  );
}

/**
 * The start screen. It leaves itself out, since it is not an entry of the record it reads.
 */
function List() {
  // The type is narrowed to a plain string because the names come from the keys of a record. The
  // compiler therefore won't catch a name without a route.
  const { navigate } = useNavigation<{ navigate: (name: string) => void }>();
  return (
    <View style={styles.list}>
      {Object.keys(screens).map((name) => (
        <BorderedTextLink key={name} text={name} onPress={() => navigate(name)} />
      ))}
    </View>
  );
}

/**
 * Created once at module level, like the screens, because a new navigator on each render would
 * mount the whole stack again and lose the current route.
 */
const Stack = createStackNavigator();
/**
 * The reducer ignores both state and action, so statusBarColor stays 'dark' whatever is
 * dispatched.
 */
const store = configureStore({ reducer: { appState: () => ({ statusBarColor: 'dark' }) } });

export const headersSection: GallerySection = {
  name: 'Headers',
  // NavigationIndependentTree allows a NavigationContainer inside another one, which React
  // Navigation otherwise refuses. The document title is turned off so that moving between these
  // screens doesn't rename the browser tab. "List" comes first and is therefore the initial route,
  // and no screen in the record may take that name.
  Specimens: () => (
    <View style={styles.phone}>
      <Provider store={store}>
        <NavigationIndependentTree>
          <NavigationContainer documentTitle={{ enabled: false }}>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="List" component={List} />
              {Object.entries(screens).map(([name, Screen]) => (
                <Stack.Screen key={name} name={name} component={Screen} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
      </Provider>
    </View>
  ),
};

/**
 * The fixed height of phone bounds the screens, so that their content scrolls inside the frame
 * instead of stretching the page, and the hidden overflow clips what slides past its edges.
 */
const styles = StyleSheet.create({
  phone: { height: 720, overflow: 'hidden' },
  list: { flex: 1, paddingHorizontal: 24 },
  halfCard: { flex: 1, marginHorizontal: 8 },
  card: { height: 140, alignItems: 'center', justifyContent: 'center' },
  sheet: { flex: 1 },
});
