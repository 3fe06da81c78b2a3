/*
 * Prepares signed-in, approved creators on a test backend and opens the app at the creators' tabs.
 * newCreator comes first, because openTabs needs the store it returns.
 */
import { act } from '@testing-library/react-native';
import { openApp } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { navigate } from '#/core/navigation';
import { setCreatorId } from '#/features/creatorOnboarding/creatorRegistrationSlice';
import type { Backend } from '../../../../backend';
import { addApplication } from '../../../../backend/world/gigs/demo';
import type { CreatorsTabRoute } from '../types';

export function creatorScenes(backend: Backend) {
  // Counts up with each creator, so scenes sharing a backend do not sign in as the same customer.
  let phone = 9_822_200_000;

  /** An approved creator who has applied for these gigs. */
  function newCreator(...gigIds: string[]) {
    const { world } = backend;
    const { store, customer } = signedInStore(backend, String(phone++));
    // Borrows the demo creator's application to register the new customer, then approves it. A
    // missing demo creator or a refused registration throws here, before a test can fail somewhere
    // less clear.
    const demo = world.creators.of(world.signIn('9000000004').customer);
    const creator = demo && world.creators.register(customer, demo.application);
    if (!creator) throw new Error('no creator');
    world.creators.decide(creator, 'approved');
    store.dispatch(setCreatorId(creator.id));
    return { store, creator, applications: gigIds.map((id) => addApplication(world, creator, id)) };
  }

  // The app must have opened before navigation starts. Without a route the navigator chooses its
  // own first tab.
  async function openTabs({ store }: Pick<ReturnType<typeof newCreator>, 'store'>, route?: CreatorsTabRoute) {
    await openApp(store);
    act(() => navigate('CreatorsBottomTab', route));
  }

  return { newCreator, openTabs };
}
