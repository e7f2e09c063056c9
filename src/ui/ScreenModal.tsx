import { useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { navigationRef } from '#/navigation/navigationRef';
import { DoubleTapCatcher } from './DoubleTapCatcher';

type ScreenModalProps = ModalProps & { onRequestClose: () => void };

const openScreenKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/** A modal that belongs to one screen. It closes when a link or notification opens another screen. */
export function ScreenModal({ visible, onRequestClose, children, ...props }: ScreenModalProps) {
  const close = useEffectEvent(onRequestClose);
  useEffect(() => {
    const screen = openScreenKey();
    if (!visible || !screen) return;
    return navigationRef.addListener('state', () => {
      if (openScreenKey() !== screen) close();
    });
  }, [visible]);
  return (
    <Modal {...props} visible={visible} onRequestClose={onRequestClose}>
      {children}
      <DoubleTapCatcher />
    </Modal>
  );
}
