/*
 * Checks which calls change the product sheet when it is opened through the shared ref: one comes
 * before mounting, one is complete and one lacks a description.
 */
import 'react-native-gesture-handler/jestSetup';
import { act, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { getOptimizelyInstance, optimizelyUser } from '#/foundation/settings/getOptimizelyInstance';
import { testIds } from '#/foundation/texts/testIds';
import { ExperimentProvider } from '#/platform/experiments';
import { InfoSheet } from './InfoSheet';
import { infoSheetRef, showInfoSheet } from './infoSheetRef';

const ids = testIds.infoSheet;
/**
 * Finds the text even while the sheet counts as hidden from accessibility.
 */
const text = (id: string) => screen.getByTestId(id, { includeHiddenElements: true });

test('the sheet shows the last product that has a name and a description', async () => {
  // The ref is still null here, so the call is dropped without an error.
  showInfoSheet({ title: 'Too early', description: 'Nothing is mounted' });
  render(
    <ExperimentProvider optimizely={getOptimizelyInstance} user={optimizelyUser}>
      <GestureHandlerRootView>
        <InfoSheet ref={infoSheetRef} />
      </GestureHandlerRootView>
    </ExperimentProvider>,
  );
  await act(async () => {}); // The flags are decided.
  act(() => showInfoSheet({ title: 'Garlic Knots', description: 'Baked with herbs' }));
  // The empty description must leave the earlier product in place, which the expectations below
  // confirm.
  await act(async () => showInfoSheet({ title: 'Cola', description: '' }));
  expect(text(ids.title)).toHaveTextContent('Garlic Knots');
  expect(text(ids.description)).toHaveTextContent('Baked with herbs');
});
