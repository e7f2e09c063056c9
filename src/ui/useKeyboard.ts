import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { osType } from '#/foundation/osType';

type KeyboardCallbacks = { onShow?: () => void; onHide?: () => void };

/** The callbacks given at the first render serve for the hook's whole life. */
export function useKeyboard({ onShow, onHide }: KeyboardCallbacks = {}) {
  const [callbacks] = useState({ onShow, onHide });
  const [keyboardHeight, setKeyboardHeight] = useState(0);
  const [isKeyboardVisible, setIsKeyboardVisible] = useState(false);

  useEffect(() => {
    const moment = osType.isIos() ? 'Will' : 'Did';
    const subscriptions = [
      Keyboard.addListener(`keyboard${moment}Show`, ({ endCoordinates }) => {
        callbacks.onShow?.();
        setKeyboardHeight(endCoordinates.height);
        setIsKeyboardVisible(true);
      }),
      Keyboard.addListener(`keyboard${moment}Hide`, () => {
        callbacks.onHide?.();
        setKeyboardHeight(0);
        setIsKeyboardVisible(false);
      }),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [callbacks]);

  return { keyboardHeight, isKeyboardVisible };
}
