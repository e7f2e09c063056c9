/** The drawings that screens reach by name. */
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
export { ArrowLeft, ArrowRight, DownChevron, RightChevron } from './arrowsAndChevrons';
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
