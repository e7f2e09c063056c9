import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { ListEmptyPizzaBox } from '#/ui/ListEmptyPizzaBox';
import { ReloadLink } from '#/ui/ReloadLink';

type ListEmptyComponentProps = {
  isLoading: boolean;
  /** The last request that ended has failed. */
  isError: boolean;
  refetch: () => void;
  /** The number of failed reloads. After the third, no more are offered. */
  refreshCount: number;
};

const texts = appCopy.profile.orderHistory;

/** Explains why there are no orders, and what to do about it. */
export function ListEmptyComponent({ isLoading, isError, refetch, refreshCount }: ListEmptyComponentProps) {
  const height = 0.725 * useWindowDimensions().height;
  const canAct = refreshCount < 3;
  return (
    <View style={[styles.box, { height }]} testID={testIds.orderHistory.listEmpty}>
      {isError ? (
        <View>
          <ListEmptyPizzaBox message={texts.boxEmptyErrorSubtitle} />
          {isLoading ? (
            <CustomSpinner style={styles.reloading} />
          ) : (
            canAct && <ReloadLink onPress={refetch} testID={testIds.orderHistory.refreshIcon} />
          )}
        </View>
      ) : isLoading ? (
        <CustomSpinner size="large" style={styles.spinner} />
      ) : (
        <>
          <ListEmptyPizzaBox title={texts.boxEmptyTitle} message={texts.boxEmptySubtitle} />
          {canAct && (
            <Button title={texts.buttonText} buttonType={ButtonType.Primary} onPress={handleGoToMenu} />
          )}
        </>
      )}
    </View>
  );
}

const handleGoToMenu = () => openScreen(Navigators.MenuNavigator, ScreenNames.Menu);

const styles = StyleSheet.create({
  box: { justifyContent: 'space-between', gap: spacing.spaceFour, paddingHorizontal: spacing.spaceFive },
  spinner: { flex: 1 },
  reloading: { padding: spacing.spaceThree },
});
