import { useEffect, useEffectEvent } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { onOtherScreen } from '#/navigation/navigationRef';
import { DoubleTapCatcher } from './DoubleTapCatcher';

type ScreenModalProps = ModalProps & { onRequestClose: () => void };

/** A modal that belongs to one screen. It closes when a link or notification opens another screen. */
export function ScreenModal({ visible, onRequestClose, children, ...props }: ScreenModalProps) {
  const close = useEffectEvent(onRequestClose);
  useEffect(() => {
    if (visible) return onOtherScreen(() => close());
  }, [visible]);
  return (
    <Modal {...props} visible={visible} onRequestClose={onRequestClose}>
      {children}
      <DoubleTapCatcher />
    </Modal>
  );
}
