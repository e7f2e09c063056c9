import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import appStateSelectors from '#/state/appStateSelectors';
import { setStatusBarStyle } from '#/state/appStateSlice';
import { useAppSelector, useCustomDispatch } from '#/state/storeHooks';

/** Shared by all screens, so that the last one to ask during a transition wins. */
let timer: ReturnType<typeof setTimeout> | undefined;

/** Sets dark or light text in the status bar while the screen is focused. */
export function useStatusBar({ mode }: { mode?: 'dark' | 'light' } = {}) {
  const dispatch = useCustomDispatch();
  const currentStyle = useAppSelector(appStateSelectors.statusBarColorSelector);

  useFocusEffect(
    useCallback(() => {
      if (!mode) return;
      clearTimeout(timer);
      if (mode !== currentStyle) timer = setTimeout(() => dispatch(setStatusBarStyle(mode)), 500);
    }, [mode, currentStyle, dispatch]),
  );

  return { currentStyle };
}
