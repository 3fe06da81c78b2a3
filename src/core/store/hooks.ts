import { useDispatch, useSelector } from 'react-redux';
import { type AppDispatch, type RootState } from '#/app/store';

/** Reads from the store; the component draws again when the selected value is another one. */
export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();

/** The colours of the current display mode. */
export const usePalette = () => useAppSelector((state) => state.theme.palette);
