/*
 * Gives the react-redux hooks the store's own types, so that components needn't name them at each
 * call.
 */
import { useDispatch, useSelector } from 'react-redux';
import type { AppState } from './state/AppState';
import type { AppDispatch } from './types';

export const useAppSelector: <Selected>(selector: (state: AppState) => Selected) => Selected = useSelector;

export const useAppDispatch = (): AppDispatch => useDispatch<AppDispatch>();
