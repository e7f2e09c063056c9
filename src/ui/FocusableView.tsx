import type { ReactNode, RefObject } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { noFocusFrame } from './noFocusFrame';

/** Focusing `inputRef` removes the focus from any field, which closes the keyboard. */
export function FocusableView({
  children,
  inputRef,
}: {
  children?: ReactNode;
  inputRef: RefObject<TextInput | null>;
}) {
  return (
    <>
      <TextInput
        ref={inputRef}
        onFocus={() => inputRef.current?.blur()}
        inputMode="none"
        showSoftInputOnFocus={false}
        caretHidden
        contextMenuHidden
        style={styles.hidden}
      />
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  hidden: { width: 1, height: 1, padding: 0, margin: 0, color: 'transparent', ...noFocusFrame },
});
