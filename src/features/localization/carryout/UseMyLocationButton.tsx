import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import appStateSelectors from '#/state/appStateSelectors';
import { setIsDeviceLocationLoading } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';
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
