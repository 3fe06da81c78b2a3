import { all, fork } from 'redux-saga/effects';

/** One background task for each feature that asks the services for something. */
const tasks: (() => Generator)[] = [];

export function* rootSaga() {
  yield all(tasks.map((task) => fork(task)));
}
