/*
 * Fills in and submits the KYC form against the test backend. Each test starts from a form with
 * the name, address and both Aadhaar photos already in place, so only the PAN part is left to
 * vary. The tests cover what is reported as missing, what gets stored, and recovery after a failed
 * submission.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { press } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { setCreatorId } from '#/features/creatorOnboarding/creatorRegistrationSlice';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import type { Creator } from '../../../backend/world/creators';
import { CreatorKYC } from './components/CreatorKYC';

// Permission and picker are native, so both are replaced: access is granted and the same picture
// is picked each time.
jest.mock('#/core/permissions', () => ({ ensureMediaPermission: async () => true }));
jest.mock('#/platform/pickers', () => ({
  pickFromLibrary: async () => ({ uri: 'file:///card.jpg', name: 'card.jpg', type: 'image/jpeg' }),
}));
jest.mock('#/net/upload', () => ({
  formHeaders: {},
  // Yields a real 4 by 4 JPEG, so the backend receives actual image bytes. The modules are
  // required inside because a `jest.mock` factory is hoisted above the imports and cannot use
  // them.
  toFormPart: async () => {
    const create = { width: 4, height: 4, channels: 3, background: 'navy' };
    return new (require('node:buffer').Blob)([await require('sharp')({ create }).jpeg().toBuffer()]);
  },
}));

const backend = testBackend();

let creator: Creator;
beforeEach(async () => {
  const { store, customer } = signedInStore(backend, '9000000004');
  // `Object.assign` returns the backend's own record, not a copy, so the tests can read from
  // `creator` what the backend stored. The status is set back to pending so that the form shows.
  creator = Object.assign(backend.world.creators.of(customer) as Creator, { kycStatus: 'pending' });
  store.dispatch(setCreatorId(creator.id));
  render(
    <InApp store={store}>
      <NavigationContainer>
        <CreatorKYC />
      </NavigationContainer>
    </InApp>,
  );
  // The spaces around the name are deliberate: the stored name is expected without them.
  fireEvent.changeText(screen.getByLabelText('Name'), ' Ishaan Bose ');
  fireEvent.changeText(screen.getByLabelText('Address'), '8, Rain Tree Lane');
  await addCard('Aadhaar Card');
});

async function addCard(card: string) {
  for (const side of ['front', 'back']) {
    await press(`Add ${card} ${side}`);
    // Picking is asynchronous, so each side must have arrived before the next is added.
    await screen.findByRole('button', { name: `Remove ${card} ${side}` });
  }
}

test('names what is missing, and needs no PAN once the box is ticked', async () => {
  await press('Submit');
  // Aadhaar is not named, because `beforeEach` has already added it.
  await screen.findByText('Please add your PAN number, PAN card photos (front and back).');
  await press('I do not have the PAN card', 'checkbox');
  await press('Submit');
  await screen.findByText('Your KYC is under review');
  // `toEqual` also proves that no further details are stored, and that the PAN number is sent as
  // an empty text.
  expect(creator.kycDetails).toEqual({
    name: 'Ishaan Bose',
    address: '8, Rain Tree Lane',
    hasPanCard: false,
    panNumber: '',
  });
  screen.getByText('8, Rain Tree Lane');
  expect(screen.queryByText('PAN Number')).toBeNull();
});

// The failures cover both requests of a submission, each once as an error status and once as a
// success with an empty body.
test.each([
  ['the upload fails', '*/upload-kyc-files', 500],
  ['the upload returns nothing', '*/upload-kyc-files', { body: {} }],
  ['the details are refused', '*/kyc', 500],
  ['the details are not stored', '*/kyc', { body: {} }],
])('says so when %s, logs no details and can be submitted again', async (_, path, fault) => {
  const log = jest.spyOn(console, 'info').mockImplementation();
  // Typed with a space, a hyphen and one character too many; it is stored as ABCDE1234F, in
  // capitals and cut to ten.
  fireEvent.changeText(screen.getByLabelText('PAN Number'), 'abcde 1234-f9');
  await addCard('Pan Card');
  backend.fail(path, fault);
  await press('Submit');
  await screen.findByText("We couldn't send your documents. Please try again.");
  // Looks for the PAN in either case, the address and the authorization header.
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/abcde1234f|Rain Tree|Bearer/i);

  backend.heal();
  // Loading the creator again fails from here on, so the review state has to show without it.
  backend.fail('GET /admin/creators', 500);
  await press('Submit');
  await screen.findByText('Your KYC is under review');
  expect(creator.kycDetails?.panNumber).toBe('ABCDE1234F');
  // Two sides of two cards, also where the first attempt had already uploaded them.
  expect(creator.documents).toHaveLength(4);
});
