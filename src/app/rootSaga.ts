import { all, call } from 'redux-saga/effects';
import { homepageSaga } from '#/features/home/homeSaga';
import { wishListSaga } from '#/features/wishlist/wishListSaga';

/** One background task for each feature that asks the services for something. */
const tasks = [homepageSaga, wishListSaga];

export function* rootSaga() {
  yield all(tasks.map((task) => call(task)));
}
