import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Router } from '#/app/navigation/Router';
import { signedInStore } from '#/app/testing';
import { getRouteName, navigate } from '#/core/navigation';
import { setCreatorId } from '#/features/creatorOnboarding/creatorRegistrationSlice';
import { InApp } from '#/ui/testing';
import type { Backend } from '../../../../backend';
import { addApplication } from '../../../../backend/world/gigs/demo';
import type { CreatorsTabRoute } from '../types';

export const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.press(await screen.findByRole(role, { name }));

export const pause = (time: number) => act(() => new Promise((resolve) => setTimeout(resolve, time)));

export function creatorScenes(backend: Backend) {
  let phone = 9_822_200_000;

  /** An approved creator who has applied for these gigs. */
  function newCreator(...gigIds: string[]) {
    const { world } = backend;
    const { store, customer } = signedInStore(backend, String(phone++));
    const demo = world.creators.of(world.signIn('9000000004').customer);
    const creator = demo && world.creators.register(customer, demo.application);
    if (!creator) throw new Error('no creator');
    world.creators.decide(creator, 'approved');
    store.dispatch(setCreatorId(creator.id));
    return { store, creator, applications: gigIds.map((id) => addApplication(world, creator, id)) };
  }

  async function openTabs({ store }: Pick<ReturnType<typeof newCreator>, 'store'>, route?: CreatorsTabRoute) {
    render(
      <InApp store={store}>
        <Router />
      </InApp>,
    );
    await waitFor(() => expect(getRouteName()).toBe('home'));
    act(() => navigate('CreatorsBottomTab', route));
  }

  return { newCreator, openTabs };
}
