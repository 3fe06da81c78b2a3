import { setLoginRestored, setUserId } from '#/core/globalSlice';
import { setLoginAccessToken } from '#/features/account/loginSlice';
import type { Backend } from '../../backend';
import { type AppStore, createStore, type RootState } from './store';

/** Waits until the state of a store is as wanted, for tests that render nothing. */
export const until = (store: AppStore, isReached: (state: RootState) => boolean) =>
  new Promise<void>((resolve) => {
    const check = () => {
      if (!isReached(store.getState())) return;
      unsubscribe();
      resolve();
    };
    const unsubscribe = store.subscribe(check);
    check();
  });

/** A new store in which a customer of the test's services is signed in. None of their data is fetched yet. */
export function signedInStore({ world }: Backend, ...who: Parameters<Backend['world']['signIn']>) {
  const { customer, token } = world.signIn(...who);
  const store = createStore();
  store.dispatch(setLoginAccessToken(token));
  store.dispatch(setUserId(String(customer.id)));
  store.dispatch(setLoginRestored());
  return { store, customer, token };
}
