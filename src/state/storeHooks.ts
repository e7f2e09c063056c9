import type { Store } from '@reduxjs/toolkit';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, RootState } from './rootState';

type AppStore = Store<RootState> & { dispatch: AppDispatch };

export const useAppSelector = useSelector.withTypes<RootState>();
export const useCustomDispatch = useDispatch.withTypes<AppDispatch>();
/** For event handlers: gives access to the current state without rendering the component again when it changes. */
export const useAppStore = useStore.withTypes<AppStore>();
