/*
 * Replaces React Native's Text, TextInput and Image, then checks the props that reach the rendered
 * elements. The elements use the replacements although the imports come first, because an imported
 * name follows the module's current export.
 */
import { render, screen } from '@testing-library/react-native';
import { Image, Text, TextInput } from 'react-native';
import { setElementDefaults } from './elementDefaults';

test('texts, inputs and images get the defaults, which their own props override, and keep their static functions', () => {
  // Taken before the replacement, so the last check compares the original's function with the one
  // on the new Image.
  const resolve = Image.resolveAssetSource;
  setElementDefaults({
    Text: { allowFontScaling: false, fsClass: 'fs-unmask' },
    TextInput: { allowFontScaling: false, fsClass: 'fs-mask' },
    Image: { fsClass: 'fs-unmask' },
  });

  render(
    <>
      <Text testID="text">Pizza</Text>
      <Text testID="address" fsClass="fs-mask">
        1 Main St
      </Text>
      <TextInput testID="input" />
      <Image testID="image" source={{ uri: 'https://pictures.test/pizza.png' }} />
    </>,
  );

  expect(screen.getByTestId('text').props).toMatchObject({ allowFontScaling: false, fsClass: 'fs-unmask' });
  // Only fsClass is overridden here, and the other default must remain.
  expect(screen.getByTestId('address').props).toMatchObject({ allowFontScaling: false, fsClass: 'fs-mask' });
  expect(screen.getByTestId('input').props).toMatchObject({ allowFontScaling: false, fsClass: 'fs-mask' });
  expect(screen.getByTestId('image').props).toMatchObject({ fsClass: 'fs-unmask' });
  expect(Image.resolveAssetSource).toBe(resolve);
});
