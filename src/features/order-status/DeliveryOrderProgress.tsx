import type { OrderStatusResponse } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { appCopy } from '#/foundation/texts/copy';
import { RemoteImage } from '#/platform/remoteImage';
import { Typography } from '#/ui/Typography';
import { DeliveryOrderProgressBar } from './DeliveryOrderProgressBar';
import { getCurrentGif, getCurrentStep, transformStepText } from './orderProgress';

const labels = Object.values(appCopy.menu.orderConfirmationActionSheet.OrderProgress);

/** Shows the progress of a delivery when the courier's page isn't available. */
export function DeliveryOrderProgress({ steps }: { steps: OrderStatusResponse['steps'] }) {
  const step = getCurrentStep(steps);
  const picture = getCurrentGif(step);
  return (
    <View>
      {picture !== undefined && <RemoteImage source={picture} contentFit="contain" style={styles.picture} />}
      <View style={styles.bar}>
        <DeliveryOrderProgressBar step={step} height={48} />
      </View>
      <View style={styles.labels}>
        {labels.map((label) => {
          const Label = label === transformStepText(step) ? Typography.FormLabelText : Typography.HintText;
          return <Label key={label}>{label}</Label>;
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: 170, height: 90, marginVertical: 48, alignSelf: 'center' },
  bar: { marginHorizontal: 48 },
  labels: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 32 },
});
