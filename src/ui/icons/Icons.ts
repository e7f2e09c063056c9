import { Email, Lock, OrderHistory, ProfileIcon, SettingsIcon } from './accountGlyphs';
import {
  AlertTriangle,
  AlertTriangleSmall,
  AlertTriangleWarning,
  CheckedCircle,
  InfoCircle,
  StoreStatusCircle,
  SuccessCircle,
  UncheckedCircle,
} from './alertMarks';
import { ArrowLeft, ArrowRight, DownChevron, RightChevron } from './arrowsAndChevrons';
import { Cake, Diamond } from './benefitPictures';
import { AndroidFace, AndroidFingerprint, AppleFaceID, AppleTouchID } from './biometricSymbols';
import { CreditCardAmex, CreditCardDiscover, CreditCardMastercard, CreditCardVisa } from './cardBrands';
import { CartIcon } from './CartIcon';
import {
  Check,
  CheckboxChecked,
  CheckboxUnchecked,
  CloseIcon,
  IcEyeOff,
  IcEyeOn,
  Minus,
  Plus,
  RadioButtonIcon,
  Search,
  TrashIcon,
} from './controlGlyphs';
import { HeartFilled, HeartOutline } from './hearts';
import { ApplePay, CardIcon, GiftCard } from './paymentMarks';
import {
  Curbside,
  CurbsideLarge,
  LocalizationImage,
  Location,
  NonSelectedLocation,
  SelectedLocation,
  VellLane,
} from './placeMarks';
import { CircleFull, CircleLeft, CircleRight } from './placementCircles';
import {
  VellRewardsBanner,
  VellRewardsButtonIcon,
  VellRewardsFilled,
  VellRewardsIcon,
  VellRewardsPromoText,
} from './programmeArtwork';
import { BottomShadow, InsetBottomShadow, TopShadow } from './shadowStrips';
import { Star, StarsIcon, VellRewards, VellRewardsStars } from './stars';
import { ScheduleAhead, StopWatch, StopWatchSmall } from './timeGlyphs';

/** The drawings that screens reach by name. */
export const Icons = {
  AlertTriangle,
  AlertTriangleSmall,
  AlertTriangleWarning,
  AndroidFace,
  AndroidFingerprint,
  AppleFaceID,
  ApplePay,
  AppleTouchID,
  ArrowLeft,
  ArrowRight,
  BottomShadow,
  Cake,
  CardIcon,
  CartIcon,
  Check,
  CheckboxChecked,
  CheckboxUnchecked,
  CheckedCircle,
  CircleFull,
  CircleLeft,
  CircleRight,
  CloseIcon,
  CreditCardAmex,
  CreditCardDiscover,
  CreditCardMastercard,
  CreditCardVisa,
  Curbside,
  CurbsideLarge,
  Diamond,
  DownChevron,
  Email,
  GiftCard,
  HeartFilled,
  HeartOutline,
  IcEyeOff,
  IcEyeOn,
  InfoCircle,
  InsetBottomShadow,
  LocalizationImage,
  Location,
  Lock,
  Minus,
  NonSelectedLocation,
  OrderHistory,
  Plus,
  ProfileIcon,
  RadioButtonIcon,
  RightChevron,
  ScheduleAhead,
  Search,
  SelectedLocation,
  SettingsIcon,
  Star,
  StarsIcon,
  StopWatch,
  StopWatchSmall,
  StoreStatusCircle,
  SuccessCircle,
  TopShadow,
  TrashIcon,
  UncheckedCircle,
  VellLane,
  VellRewards,
  VellRewardsBanner,
  VellRewardsButtonIcon,
  VellRewardsFilled,
  VellRewardsIcon,
  VellRewardsPromoText,
  VellRewardsStars,
} as const;

export default Icons;

export { Email, Lock, OrderHistory, ProfileIcon, SettingsIcon } from './accountGlyphs';
export {
  AlertTriangle,
  AlertTriangleSmall,
  AlertTriangleWarning,
  CheckedCircle,
  InfoCircle,
  StoreStatusCircle,
  SuccessCircle,
  UncheckedCircle,
} from './alertMarks';
export { ArrowLeft, ArrowRight, DownChevron, RefreshIcon, RightChevron } from './arrowsAndChevrons';
export { Cake, Diamond } from './benefitPictures';
export { AndroidFace, AndroidFingerprint, AppleFaceID, AppleTouchID } from './biometricSymbols';
export { CreditCardAmex, CreditCardDiscover, CreditCardMastercard, CreditCardVisa } from './cardBrands';
export { CartIcon } from './CartIcon';
export {
  Check,
  CheckboxChecked,
  CheckboxUnchecked,
  CloseIcon,
  IcEyeOff,
  IcEyeOn,
  Minus,
  Plus,
  RadioButtonIcon,
  Search,
  TrashIcon,
} from './controlGlyphs';
export { HeartFilled, HeartOutline } from './hearts';
export { ApplePay, CardIcon, GiftCard } from './paymentMarks';
export {
  Curbside,
  CurbsideLarge,
  LocalizationImage,
  Location,
  NonSelectedLocation,
  SelectedLocation,
  VellLane,
} from './placeMarks';
export { CircleFull, CircleLeft, CircleRight } from './placementCircles';
export {
  VellRewardsBanner,
  VellRewardsButtonIcon,
  VellRewardsFilled,
  VellRewardsIcon,
  VellRewardsPromoText,
} from './programmeArtwork';
export { BottomShadow, InsetBottomShadow, TopShadow } from './shadowStrips';
export { Star, StarsIcon, VellRewards, VellRewardsStars } from './stars';
export { ScheduleAhead, StopWatch, StopWatchSmall } from './timeGlyphs';
