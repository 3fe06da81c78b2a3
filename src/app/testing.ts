import { setLoginRestored, setUserId } from '#/core/globalSlice';
import { setLoginAccessToken } from '#/features/account/loginSlice';
import type { Backend } from '../../backend';
import { createStore } from './store';

/** A new store in which a customer of the test's services is signed in. None of their data is fetched yet. */
export function signedInStore({ world }: Backend, ...who: Parameters<Backend['world']['signIn']>) {
  const { customer, token } = world.signIn(...who);
  const store = createStore();
  store.dispatch(setLoginAccessToken(token));
  store.dispatch(setUserId(String(customer.id)));
  store.dispatch(setLoginRestored());
  return { store, customer, token };
}
