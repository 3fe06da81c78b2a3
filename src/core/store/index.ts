export type { AppDispatch, RootState } from '#/app/store';
export { useAppDispatch, useAppSelector, useAppStore, usePalette } from './hooks';
export { backgroundTask, on, type TaskTools, type Worker } from './tasks';
