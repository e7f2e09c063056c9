import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { useAsLastSeen } from '#/navigation/useAsLastSeen';
import { BottomSheet, type BottomSheetHandle } from '#/platform/bottomSheet';
import type { MapHandle } from '#/platform/map';
import appStateSelectors from '#/state/appStateSelectors';
import { setIsLocalizingForFirstTime } from '#/state/appStateSlice';
import customerSelectors from '#/state/customerSelectors';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
import { CarryoutUI } from './carryout/CarryoutUI';
import { DeliveryList } from './delivery/DeliveryList';
import { DeliveryListHeader } from './delivery/DeliveryListHeader';
import { FirstTimeDelivery } from './delivery/FirstTimeDelivery';
import { LocalizationToggle } from './LocalizationToggle';
import { useAwaitedCustomer } from './useAwaitedCustomer';
import { useHandleLocationData } from './useHandleLocationData';

/** The sheet on the landing screen, for choosing carryout or delivery and a store. */
export function LocalizationBottomSheet() {
  const { height: windowHeight } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // The first choice of a store stays below the menu. A later one mustn't make it search again.
  const isCarryout = useAsLastSeen(useAppSelector(appStateSelectors.isCarryoutSelector));
  const isGuest = useAppSelector(customerSelectors.isGuestSelector);
  const isFirstTime = useAppSelector(appStateSelectors.isLocalizingForFirstTimeSelector);
  const dispatch = useCustomDispatch();
  const { customer, isAwaited } = useAwaitedCustomer();
  const sheet = useRef<BottomSheetHandle>(null);
  const mapRef = useRef<MapHandle>(null);
  const location = useHandleLocationData();
  const [isRaised, setIsRaised] = useState(false);
  const [isMaximized, setIsMaximized] = useState(false);
  const [toggleHeight, setToggleHeight] = useState(70);
  const [inputHeight, setInputHeight] = useState(48);
  const [searchHeight, setSearchHeight] = useState(120);
  const [listHeaderHeight, setListHeaderHeight] = useState(40);
  const [firstAddressHeight, setFirstAddressHeight] = useState(150);

  const hasAddresses = Boolean(customer?.customerAddresses?.length);
  useEffect(() => {
    if (hasAddresses) dispatch(setIsLocalizingForFirstTime(false));
  }, [hasAddresses, dispatch]);

  /** 0 at the lowest point, 1 at full height. */
  const height = useSharedValue(0);
  useAnimatedReaction(
    () => height.get() > 0.05,
    (isAbove) => {
      if (isAbove) scheduleOnRN(setIsRaised, true);
    },
  );

  // Waits for saved addresses, but those that load even later don't replace what the customer is typing.
  const [isTyping, setIsTyping] = useState(false);
  const isFocused = useIsFocused();
  if (isTyping && (isCarryout || !isFocused)) setIsTyping(false);
  const searchesAddress = isGuest || isTyping || (!isAwaited && (isFirstTime || !hasAddresses));
  const deliveryHeight = searchesAddress ? searchHeight : listHeaderHeight + firstAddressHeight;
  const collapsedHeight = toggleHeight + (isCarryout ? inputHeight : deliveryHeight) + bottom + 60;
  /** A sheet ignores `snapToIndex` while it is still sliding in, so it is opened fully once it has arrived. */
  const wantsFullHeight = useRef(false);
  const hasArrived = useRef(false);
  const maximizeSheet = () => {
    wantsFullHeight.current = !hasArrived.current;
    sheet.current?.snapToIndex(1);
  };
  const handleChange = (index: number) => {
    hasArrived.current = true;
    if (index > 0) setIsMaximized(true);
    else if (wantsFullHeight.current) sheet.current?.snapToIndex(1);
    else Keyboard.dismiss();
    wantsFullHeight.current = false;
  };

  return (
    <BottomSheet
      ref={sheet}
      index={0}
      animatedIndex={height}
      snapPoints={[collapsedHeight, windowHeight]}
      topInset={top}
      enableDynamicSizing={false}
      onChange={handleChange}
      backgroundStyle={styles.ground}
      handleIndicatorStyle={styles.handle}
    >
      <View
        fsClass={FsClasses.unmask}
        style={styles.toggle}
        onLayout={({ nativeEvent: { layout } }) => whileVisible(setToggleHeight)(layout.height)}
      >
        <LocalizationToggle onOccasionChange={maximizeSheet} />
      </View>
      {isCarryout ? (
        <CarryoutUI
          {...location}
          mapRef={mapRef}
          maximizeSheet={maximizeSheet}
          isRaised={isRaised}
          isMaximized={isMaximized}
          onInputLayoutComplete={whileVisible(setInputHeight)}
        />
      ) : searchesAddress ? (
        <FirstTimeDelivery
          onLayoutHeight={whileVisible(setSearchHeight)}
          maximizeSheet={maximizeSheet}
          onTyping={setIsTyping}
          isMaximized={isMaximized}
        />
      ) : (
        <>
          <DeliveryListHeader onLayoutHeight={whileVisible(setListHeaderHeight)} />
          <DeliveryList onFirstItemLayoutHeight={whileVisible(setFirstAddressHeight)} />
        </>
      )}
    </BottomSheet>
  );
}

/** Below another screen, everything has a height of 0. */
const whileVisible = (setHeight: (height: number) => void) => (height: number) => {
  if (height > 0) setHeight(height);
};

const styles = StyleSheet.create({
  ground: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  handle: { width: 48, backgroundColor: colors.neutral.black300 },
  toggle: { paddingTop: spacing.spaceOne, paddingBottom: spacing.spaceFour },
});
