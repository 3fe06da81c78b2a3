import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from '#/app/store';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
/** For reading state in callbacks without subscribing. */
export const useAppStore = useStore.withTypes<AppStore>();

/** The colours of the current display mode. */
export const usePalette = () => useAppSelector((state) => state.theme.palette);
