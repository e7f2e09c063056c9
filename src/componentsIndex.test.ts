/*
 * Checks that the table, the kit and the index all hand out the same components.
 */
import * as index from '#/componentsIndex';
import * as kit from '#/for-outsiders/CommonComponents';

// It wants the phone's player.
jest.mock('#/platform/video', () => ({ BackgroundVideo: () => null }));

test('every shared component is one and the same by each way to it', () => {
  const { CommonComponents: table } = index;
  // Adding or removing a component in the table means changing this number.
  expect(Object.keys(table)).toHaveLength(50);
  // The modules may export more than the table holds.
  expect(kit).toMatchObject(table);
  expect(index).toMatchObject(table);
  expect(index).toMatchObject({
    CustomAlert: kit.CustomAlert,
    customAlertRef: kit.customAlertRef,
    SkeletonOrderDetailsSection: kit.SkeletonOrderDetailsSection,
  });
  expect(table).not.toHaveProperty('CustomAlert');
  expect(index).not.toHaveProperty('default');
});
