import { render, screen, waitFor } from '@testing-library/react-native';
import { signedInStore } from '#/app/testing';
import { getLocalStorage, setLocalStorage } from '#/core/storage';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { QueltoXMembership } from './QueltoXMembership';

const backend = testBackend();
const now = () => Math.floor(Date.now() / 1000);
const windowStart = async () => Number(await getLocalStorage('queltoX', 'qrExpiry'));

async function openCard(age: number) {
  const start = now() - age;
  await setLocalStorage('queltoX', 'qrExpiry', start);
  render(
    <InApp store={signedInStore(backend, '9000000002').store}>
      <QueltoXMembership />
    </InApp>,
  );
  return start;
}

test.each([
  ['continues a window of 90 seconds ago', 90, /^03:/, true],
  ['starts a new window after 300 seconds', 300, /^(05:00|04:)/, false],
  ['ignores a time in the future', -1000, /^(05:00|04:)/, false],
])('the member card %s', async (_, age, countdown, isKept) => {
  const start = await openCard(age);
  await screen.findByText(countdown);
  expect((await windowStart()) === start).toBe(isKept);
});

test('the member card renews its code when the window ends', async () => {
  await openCard(297);
  await waitFor(() =>
    expect(backend.asked.filter((each) => each === 'GET /main/users/barcode')).toHaveLength(2),
  );
  await screen.findByText(/^(05:00|04:)/);
});
