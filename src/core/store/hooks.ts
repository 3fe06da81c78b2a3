import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from '#/app/store';

/** Reads from the store; the component draws again when the selected value is another one. */
export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
/** For what is read when something happens, and not drawn. */
export const useAppStore = useStore.withTypes<AppStore>();

/** The colours of the current display mode. */
export const usePalette = () => useAppSelector((state) => state.theme.palette);
