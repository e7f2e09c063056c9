import { useEffect, useState } from 'react';
import { whenIdle } from '#/foundation/whenIdle';
import { ToastHost } from '#/platform/toast';
import { CustomAlert } from '#/ui/CustomAlert';
import { customAlertRef } from '#/ui/customAlert';
import { CustomToastConfig } from '#/ui/CustomToastConfig';
import { InfoSheet } from '#/ui/InfoSheet';
import { infoSheetRef } from '#/ui/infoSheetRef';

/** What any screen can raise above itself. */
export function AppOverlays() {
  // The start has a use for toasts and alerts only, and the sheet takes longest to load.
  const [hasSheet, setHasSheet] = useState(false);
  useEffect(() => whenIdle(() => setHasSheet(true)), []);
  return (
    <>
      <ToastHost config={CustomToastConfig} />
      <CustomAlert ref={customAlertRef} />
      {hasSheet && <InfoSheet ref={infoSheetRef} />}
    </>
  );
}
