import type { Store } from '@reduxjs/toolkit';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, RootState } from './rootState';

type AppStore = Store<RootState> & { dispatch: AppDispatch };

export const useAppSelector = useSelector.withTypes<RootState>();
export const useCustomDispatch = useDispatch.withTypes<AppDispatch>();
/** For handlers: reads what is in the store at the press, and draws nothing again when that changes. */
export const useAppStore = useStore.withTypes<AppStore>();
