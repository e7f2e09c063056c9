import { useState } from 'react';
import { recordAppError } from '#/foundation/reporting/errorReporting';
import { appCopy } from '#/foundation/texts/copy';
import { wait } from '#/foundation/wait';
import { canOpenLink, openLink } from '#/platform/links';
import { showToast } from '#/platform/toast';

type Featured = { url?: string | null; kind: 'deal' | 'pizza'; isSoldOut: boolean };

/** Follows a marketing card's link, unless what it leads to is sold out. */
export function useOpenFeaturedCard({ url, kind, isSoldOut }: Featured) {
  const [isOpening, setIsOpening] = useState(false);

  const openCard = async (): Promise<void> => {
    if (!url || isOpening) return;
    if (!(await canOpenLink(url))) return report('canOpenURL', `Unable to open url: ${url}`);
    if (isSoldOut) {
      const { productOutOfStockHeader, productOutOfStockMessage } = appCopy.menu.marqueeCard;
      return showToast({
        type: 'errorToast',
        text1: productOutOfStockHeader,
        text2: productOutOfStockMessage(kind),
      });
    }
    setIsOpening(true);
    await wait(250);
    try {
      await openLink(url);
    } catch (error) {
      report('openURL', error);
    }
    setIsOpening(false);
  };

  return { isOpening, openCard };
}

function report(step: string, message: unknown) {
  recordAppError({ file: 'FeatureMarqueeCard', location: `handlePress ${step}`, message });
}
