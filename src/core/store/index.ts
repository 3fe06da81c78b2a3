export type { AppDispatch, RootState } from '#/app/store';
export { useAppDispatch, useAppSelector, useAppStore, usePalette } from './hooks';
export {
  backgroundTask,
  dispatchAndWait,
  expire,
  isOld,
  type Outcome,
  on,
  renew,
  type TaskTools,
  type Worker,
  type WorkerTools,
} from './tasks';
