import { useRef } from 'react';
import {
  Pressable,
  type PressableProps,
  type PressableStateCallbackType,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { brazeContentCardsSelectors } from '#/features/marketing/brazeSlice';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { testIds } from '#/foundation/texts/testIds';
import { navigationRef, openScreen } from '#/navigation/navigationRef';
import { LinearGradient } from '#/platform/gradient';
import appStateSelectors from '#/state/appStateSelectors';
import orderSelectors from '#/state/orderSelectors';
import { useAppSelector } from '#/state/storeHooks';
import { NotificationDot } from '#/ui/icons/NotificationDot';
import { Typography } from '#/ui/Typography';
import { Profile, VellRewards } from './bannerDrawings';
import { Crest } from './Crest';
import { bannerStatus } from './menuBannerTexts';
import { usePreviewMode } from './usePreviewMode';

type MenuBannerProps = {
  isMenuFetching: boolean;
  menuLoadError?: unknown;
  /** The menu screen's opening transition is over. */
  hasFocus: boolean;
};

/**
 * The menu's header. It shows the occasion and address, and links to the profile, the choice of a store and the
 * rewards.
 */
export function MenuBanner({ isMenuFetching, menuLoadError, hasFocus }: MenuBannerProps) {
  const { top } = useSafeAreaInsets();
  const hasUnreadCard = useAppSelector(brazeContentCardsSelectors.hasInboxNotificationSelector);
  const changeOccasion = useOncePerSecond(openStoreChoice);
  const { occasion, address } = useOccasionTexts();

  return (
    <LinearGradient
      colors={[colors.primary.red700, colors.primary.red900]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.banner, { paddingTop: top + spacing.spaceThree }]}
    >
      <View style={styles.crest}>
        <Crest width={490} height={120} />
      </View>
      <View style={styles.buttons}>
        <BannerButton
          name="pressableProfile"
          disabled={isMenuFetching}
          onPress={() => openScreen(Navigators.AccountNavigator, ScreenNames.ProfileScreen)}
        >
          <View style={styles.side}>
            <Profile />
          </View>
        </BannerButton>
        <View style={styles.middle}>
          <BannerButton
            name="pressableOccasion"
            disabled={isMenuFetching}
            onPress={() => hasFocus && changeOccasion()}
            aria-valuetext={`${occasion}, ${address}`}
          >
            <OccasionPill occasion={occasion} address={address} />
          </BannerButton>
        </View>
        <BannerButton
          name="pressableVellRewards"
          disabled={isMenuFetching}
          onPress={() => openScreen(Navigators.MenuNavigator, ScreenNames.VellRewards)}
        >
          <View style={[styles.side, styles.rewards]}>
            <View>
              <VellRewards />
              {hasUnreadCard && <NotificationDot x={-8} y={-10} />}
            </View>
          </View>
        </BannerButton>
      </View>
      <StoreStatus isMenuFetching={isMenuFetching} hasLoadError={Boolean(menuLoadError)} />
    </LinearGradient>
  );
}

export default MenuBanner;

type BannerButtonProps = Pick<PressableProps, 'disabled' | 'onPress' | 'children' | 'aria-valuetext'> & {
  /** The key of its texts and test id. */
  name: 'pressableProfile' | 'pressableOccasion' | 'pressableVellRewards';
};

function BannerButton({ name, ...props }: BannerButtonProps) {
  return (
    <Pressable
      {...props}
      hitSlop={8}
      style={dimmedWhilePressed}
      testID={testIds.menuBanner[name]}
      accessibilityRole="button"
      accessibilityLabel={labels.menuBanner[name]}
      accessibilityHint={hints.menuBanner[name]}
    />
  );
}

/** The occasion and the address of the order. */
function useOccasionTexts() {
  const occasion = useAppSelector(appStateSelectors.occasionSelector);
  const isCarryout = useAppSelector(appStateSelectors.isCarryoutSelector);
  const storeAddress = useAppSelector(orderSelectors.storeAddress1Selector);
  const deliveryAddress = useAppSelector(orderSelectors.cartDeliveryAddressSelector)?.address1;
  return {
    occasion: stringUtils.capitalizeFirstLetter(occasion),
    address: stringUtils.capitalizeEachWord(isCarryout ? storeAddress : deliveryAddress),
  };
}

function OccasionPill({ occasion, address }: ReturnType<typeof useOccasionTexts>) {
  return (
    <View style={styles.pill}>
      <Typography.SmallParagraphBold style={styles.white} numberOfLines={1}>
        {occasion}
      </Typography.SmallParagraphBold>
      <View fsClass={FsClasses.mask} style={styles.address}>
        <Typography.HintText style={styles.white} numberOfLines={1}>
          {address}
        </Typography.HintText>
      </View>
    </View>
  );
}

/** Ten quick taps switch to a preview of the upcoming menu. */
function StoreStatus({ isMenuFetching, hasLoadError }: { isMenuFetching: boolean; hasLoadError: boolean }) {
  const { handleActivatePreviewMode } = usePreviewMode();
  // After an order the next cart may be late, which says nothing of the store.
  const isCheckoutPossible = useAppSelector(
    (state) => orderSelectors.isCheckoutPossibleSelector(state) || !orderSelectors.isLocalizedSelector(state),
  );
  const hasStore = useAppSelector((state) => Boolean(orderSelectors.storeSelector(state)));
  const { status: storeStatus } = useAppSelector(orderSelectors.etaSelector);

  const countTap = useQuickTaps(10, handleActivatePreviewMode);

  return (
    <Pressable onPress={countTap} accessible={false} tabIndex={-1}>
      <Typography.SmallParagraphSemiBold
        numberOfLines={1}
        style={styles.status}
        testID={testIds.menuBanner.ETAtext}
      >
        {bannerStatus({ isMenuFetching, isCheckoutPossible, hasLoadError, hasStore, storeStatus })}
      </Typography.SmallParagraphSemiBold>
    </Pressable>
  );
}

/** Written by hand, because loading the gesture library's recognisers would slow down every start. */
function useQuickTaps(needed: number, action: () => void) {
  const taps = useRef({ count: 0, last: -Infinity });
  return () => {
    const now = Date.now();
    const count = now - taps.current.last < 500 ? taps.current.count + 1 : 1;
    taps.current = { count: count % needed, last: now };
    if (count === needed) action();
  };
}

/** Opens the choice of a store above the menu, so that Back returns to the menu. */
const openStoreChoice = () =>
  navigationRef.navigate(Navigators.LandingNavigator, { screen: ScreenNames.Home });

/** Ignores further presses within a second. */
function useOncePerSecond(action: () => void) {
  const lastPress = useRef(-Infinity);
  return () => {
    const now = Date.now();
    if (now - lastPress.current < 1000) return;
    lastPress.current = now;
    action();
  };
}

const dimmedWhilePressed = ({ pressed }: PressableStateCallbackType) => ({ opacity: pressed ? 0.62 : 1 });

const styles = StyleSheet.create({
  banner: { paddingHorizontal: spacing.spaceFour },
  // It clips itself: a browser would scroll the banner to whatever sticks out of it.
  crest: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', overflow: 'hidden' },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.spaceTwo,
  },
  // A long street shortens before it pushes the rewards off a small screen.
  middle: { flexShrink: 1 },
  side: { width: 62, height: 44, justifyContent: 'center' },
  rewards: { alignItems: 'flex-end' },
  pill: {
    minWidth: 140,
    maxWidth: 180,
    paddingVertical: 4,
    paddingHorizontal: spacing.spaceFour,
    borderRadius: 24,
    alignItems: 'center',
    backgroundColor: colors.transparent.black200,
  },
  // A browser would let a long street run out of the pill.
  address: { maxWidth: '100%' },
  white: { color: colors.neutralUtility.white },
  status: { paddingVertical: 10, textAlign: 'center', color: colors.neutralUtility.white },
});
