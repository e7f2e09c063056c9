import { useEffect, useState } from 'react';
import { whenIdle } from '#/foundation/whenIdle';
import { ToastHost } from '#/platform/toast';
import { CustomAlert } from '#/ui/CustomAlert';
import { customAlertRef } from '#/ui/customAlert';
import { CustomToastConfig } from '#/ui/CustomToastConfig';
import { InfoSheet } from '#/ui/InfoSheet';
import { infoSheetRef } from '#/ui/infoSheetRef';

/** What any screen can raise above itself. The start raises nothing, and doesn't wait for them. */
export function AppOverlays() {
  const [isMounted, setIsMounted] = useState(false);
  useEffect(() => whenIdle(() => setIsMounted(true)), []);
  if (!isMounted) return null;
  return (
    <>
      <ToastHost config={CustomToastConfig} />
      <CustomAlert ref={customAlertRef} />
      <InfoSheet ref={infoSheetRef} />
    </>
  );
}
