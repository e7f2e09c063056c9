import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch, RootState } from './rootState';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useCustomDispatch = useDispatch.withTypes<AppDispatch>();
