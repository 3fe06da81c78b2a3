/*
 * Renders the help screens for a signed-in creator and checks what they show when something goes
 * wrong. Empty responses must lead to a retry that works, incomplete terms must still show, and a
 * chat that does not open must be reported.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Linking } from 'react-native';
import { signedInStore } from '#/app/testing';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import { CreatorAgreement } from './screens/CreatorAgreement';
import { CreatorSupport } from './screens/CreatorSupport';
import { CreatorsGigFaqs } from './screens/CreatorsGigFaqs';
import { CreatorsGigTermsAndConditions } from './screens/CreatorsGigTermsAndConditions';

const backend = testBackend();

/**
 * Call `backend.fail` before this, because the screens may load their data as soon as they render.
 */
function show(Screen: ComponentType) {
  render(
    <InApp store={signedInStore(backend, '9000000004').store}>
      <Screen />
    </InApp>,
  );
}

test.each([
  ['/admin/v1/gigs/faq', CreatorsGigFaqs, 'What is a gig?'],
  ['/admin/v1/gigs/terms-and-conditions', CreatorsGigTermsAndConditions, /18 or older/],
  ['/admin/v1/creators/{creatorId}/agreement/preview', CreatorAgreement, /Quelto and Ishaan Bose \(“you”\)/],
])('an empty response from %s offers a retry, which shows the page', async (path, Screen, text) => {
  // The request itself succeeds here; it is the check on the content in `helpApi` that turns the
  // empty `data` into an error.
  backend.fail(path, { body: { data: {} } });
  show(Screen);
  const retry = await screen.findByRole('button', { name: 'Try again' });
  // Healed before the press, so that the retry meets a working backend.
  backend.heal();
  fireEvent.press(retry);
  await screen.findByText(text);
});

test('terms with missing parts still show', async () => {
  // The null point has to be dropped and the null description read as no text, without losing the
  // title beside it.
  const points = [null, { title: 'Eligibility', description: null }];
  backend.fail('/admin/v1/gigs/terms-and-conditions', { body: { data: { points } } });
  show(CreatorsGigTermsAndConditions);
  await screen.findByText('Eligibility');
});

test('says when the community chat cannot be opened', async () => {
  // Stands in for a device with no app for the link; only the next call rejects.
  jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no app'));
  show(CreatorSupport);
  fireEvent.press(screen.getByRole('button', { name: /^Join Whatsapp community/ }));
  await screen.findByText(/could not open WhatsApp/);
});
