import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from '@/app/rootReducer';
import type { AppDispatch } from './AppThunk';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
