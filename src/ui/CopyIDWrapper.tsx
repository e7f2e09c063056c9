import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

import { copyText } from '#/platform/clipboard';
import { showToast } from '#/platform/toast';

export type CopyIDWrapperProps = { itemID: string | number; children?: ReactNode };

/** A long press on the content copies the product's id, for whoever looks into an order. */
export function CopyIDWrapper({ itemID, children }: CopyIDWrapperProps) {
  const copy = async () => {
    await copyText(String(itemID));
    showToast({ text1: `Copied product id: ${itemID}` });
  };
  // What lies inside stays what screen readers and the keyboard reach.
  return (
    <Pressable onLongPress={copy} accessible={false} focusable={false}>
      {children}
    </Pressable>
  );
}
