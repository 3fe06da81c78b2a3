import { all, call } from 'redux-saga/effects';
import { homepageSaga } from '#/features/home/homeSaga';

/** One background task for each feature that asks the services for something. */
const tasks = [homepageSaga];

export function* rootSaga() {
  yield all(tasks.map((task) => call(task)));
}
