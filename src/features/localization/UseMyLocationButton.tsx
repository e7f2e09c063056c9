import { hints } from '#/foundation/hints';
import { labels } from '#/foundation/labels';
import { testIds } from '#/foundation/testIds';
import appStateSelectors from '#/shell/store/appStateSelectors';
import { setIsDeviceLocationLoading } from '#/shell/store/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/shell/store/storeHooks';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';

export function UseMyLocationButton({ handleLocationTrigger }: { handleLocationTrigger: () => void }) {
  const dispatch = useCustomDispatch();
  const isLoading = useAppSelector(appStateSelectors.isDeviceLocationLoadingSelector);
  return (
    <Button
      title="Use My Location"
      buttonType={ButtonType.Secondary}
      loading={isLoading}
      onPress={() => {
        dispatch(setIsDeviceLocationLoading(true));
        handleLocationTrigger();
      }}
      testID={testIds.localizationSheet.useMyLocationButton}
      accessibilityLabel={labels.localizationSheet.useMyLocationButton}
      accessibilityHint={hints.localizationSheet.useMyLocationButton}
    />
  );
}
