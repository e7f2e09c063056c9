import type { ComponentType, JSX } from 'react';
import type { ImageProps, TextInputProps, TextProps } from 'react-native';

type With<Props> = Partial<Props> & JSX.IntrinsicAttributes;
type ElementDefaults = { Text: With<TextProps>; TextInput: With<TextInputProps>; Image: With<ImageProps> };
type Kit = Record<keyof ElementDefaults, ComponentType & Record<string, unknown>>;

/** Sets default properties for every text, text input and image of React Native. Call it before anything renders. */
export function setElementDefaults(defaults: ElementDefaults): void {
  const kit: Kit = require('react-native');
  replace(kit, 'Text', defaults.Text);
  replace(kit, 'TextInput', defaults.TextInput);
  replace(kit, 'Image', defaults.Image);
}

/** Function components have no `defaultProps`, so the component is replaced by one that adds the defaults. */
function replace(kit: Kit, name: keyof Kit, defaults: object): void {
  const Original = kit[name];
  const WithDefaults = (props: object) => <Original {...defaults} {...props} />;
  for (const member of Object.keys(Original)) {
    if (!reactMembers.includes(member)) Object.assign(WithDefaults, { [member]: Original[member] });
  }
  Object.defineProperty(kit, name, { value: WithDefaults, configurable: true, enumerable: true });
}

const reactMembers = ['$$typeof', 'render', 'type', 'compare', 'defaultProps', 'propTypes'];
