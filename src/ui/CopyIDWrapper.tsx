import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { copyProductId } from './copyProductId';

type CopyIDWrapperProps = { itemID: string | number; children?: ReactNode };

/** A long press on the content copies the product's id. */
export function CopyIDWrapper({ itemID, children }: CopyIDWrapperProps) {
  // Screen readers and keyboards reach the content itself, not this wrapper.
  return (
    <Pressable onLongPress={() => copyProductId(itemID)} accessible={false} tabIndex={-1}>
      {children}
    </Pressable>
  );
}
