export type { AppDispatch, RootState } from '#/app/store';
export { useAppDispatch, useAppSelector, useAppStore, usePalette } from './hooks';
export {
  backgroundTask,
  dispatchAndWait,
  expire,
  freshFor,
  isOld,
  type Outcome,
  on,
  renew,
  type TaskTools,
  type Worker,
  type WorkerTools,
} from './tasks';
