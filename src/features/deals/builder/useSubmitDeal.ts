/*
 * Turns the state of the deal builder into the title and action of the submit button. A press
 * first checks that each step is filled, then either adds the deal or updates the cart line named
 * in the route, and afterwards leaves the screen or moves on. It reads the params of the
 * multi-step deal screen, so it has to be used there.
 */
import { useRoute } from '@react-navigation/native';
import { useAnalytics } from '#/analytics/useAnalytics';
import { UpdateModes } from '#/features/builder-parts/UpdateModes';
import { appCopy } from '#/foundation/texts/copy';
import { formatPrice } from '#/foundation/texts/formatPrice';
import { toastToCustomer } from '#/foundation/toastToCustomer';
import type { RouteOf } from '#/navigation/routes';
import { useOwnScreen } from '#/navigation/useOwnScreen';
import { useOneAtATime } from '#/state/useOneAtATime';
import { screenAlertShow } from '#/ui/screenAlert';
import type { useDealBuilder } from '../useDealBuilder';
import { useDealNavigation } from '../useDealNavigation';

/** Adds a deal with several steps to the cart, or updates the line that it was opened from. */
export function useSubmitDeal(builder: ReturnType<typeof useDealBuilder>) {
  const { data: deal, allSelected, dealBuilderTotalPrice, isNewMultiStepDealsExperienceEnabled } = builder;
  const { cartItemId, updateMode } = useRoute<RouteOf<'MultiStepDealScreen'>>().params;
  const { isOnTop, leave } = useOwnScreen();
  const { navigate } = useDealNavigation();
  const { logAddDealToCart } = useAnalytics();
  const { isRunning: isSending, run } = useOneAtATime();
  const isUpdate = updateMode === UpdateModes.updateDeal;

  const add = async () => {
    const tell = toastToCustomer();
    // A refused add ends here, before anything is logged, and the customer stays on the screen.
    if (!(await builder.handleAddDealToCart())) {
      return tell({ type: 'error', ...appCopy.menu.addToCartError });
    }
    if (!deal) return;
    void logAddDealToCart(deal);
    // Asked only after the request, because another screen may have been opened on top while it
    // ran.
    if (isOnTop()) navigate({ dealId: deal.id, updateMode: UpdateModes.addToCart });
    else leave();
  };

  const submit = async () => {
    if (!allSelected) return askForTheRest();
    if (!isUpdate) return add();
    // The screen stays open when the update fails, so the choices can be submitted again.
    if (cartItemId && (await builder.handleUpdateDeal({ cartItemId }))) leave();
  };

  const { addToCart, updateDeal } = appCopy.cartButton;
  const name = isUpdate ? updateDeal : addToCart;
  // A total of 0 gives a title without a price.
  const hasPrice = isNewMultiStepDealsExperienceEnabled && dealBuilderTotalPrice > 0;
  return {
    title: hasPrice ? `${formatPrice(dealBuilderTotalPrice)} - ${name}` : name,
    isSending,
    // Going through `run` is what sets `isSending` during the request.
    submit: () => void run(submit),
  };
}

function askForTheRest() {
  const { title, message, buttonText } = appCopy.incompleteMultiDealStepSelectionsModal;
  screenAlertShow({
    title,
    subTitle: message,
    redButtonText: buttonText,
    shouldShowTransparentButton: false,
  });
}
