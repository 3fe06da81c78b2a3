import axios from 'axios';
import { day } from '#/core/utils/timeUnits';
import { testBackend } from '../testing';
import type { Creator } from '../world/creators';
import { type CheckedFile, checkFile } from '../world/uploads';

const backend = testBackend();

let phone = 9_815_000_000;
function shopper(number = String(phone++)) {
  const { customer, token } = backend.world.signIn(number);
  const call = (method: string, path: string, data?: object) =>
    axios({
      method,
      url: backend.url + path,
      data,
      headers: { authorization: `Bearer ${token}` },
      validateStatus: () => true,
    });
  const record = async () => (await call('GET', '/admin/creators')).data.data;
  return { customer, call, record, creator: () => backend.world.creators.of(customer) as Creator };
}

const application = () => ({ ...shopper('9000000004').creator().application, name: 'Asha' });
const move = (row: string, label: string) =>
  axios.post(`${backend.url}/phone/api/move`, { desk: 'Creators', row, move: label });

async function applicant(verdict?: string) {
  const asha = shopper();
  await asha.call('POST', '/admin/creators', application());
  if (verdict) await move(`registration ${asha.creator().id}`, verdict);
  return asha;
}

function kycOf({ customer }: ReturnType<typeof shopper>, changes = {}) {
  const photo = checkFile(Buffer.from([0xff, 0xd8, 0xff])) as CheckedFile;
  const documentsLinks = ['aadhaar_card_front', 'aadhaar_card_back'].map((type) => ({
    type,
    url: backend.world.uploads.save(customer, photo, { isPrivate: true }),
  }));
  return {
    name: 'Asha',
    address: 'Indiranagar',
    hasPanCard: false,
    panNumber: '',
    documentsLinks,
    ...changes,
  };
}

test('a draft is no registration and never alters one', async () => {
  const asha = shopper();
  const draft = { phone: '9820012345', name: 'Draft' };
  await asha.call('POST', '/admin/creators', draft);
  expect(await asha.record()).toBeNull();

  await asha.call('POST', '/admin/creators', application());
  await asha.call('POST', '/admin/creators', draft);
  await asha.call('POST', '/admin/creators?draft=true', { ...application(), ...draft });
  expect(await asha.record()).toMatchObject({ status: 'pending' });
  expect(asha.creator().application.name).toBe('Asha');
});

test('a rejected applicant may apply again after 60 days', async () => {
  const asha = await applicant('Reject');
  await asha.call('POST', '/admin/creators', application());
  expect(await asha.record()).toMatchObject({ status: 'rejected' });
  backend.world.clock.pass(60 * day);
  expect(await asha.record()).toBeNull();
});

test("identity routes refuse an applicant, a foreign id and another creator's documents", async () => {
  const [waiting, asha, other] = [await applicant(), await applicant('Approve'), await applicant('Approve')];
  const path = (who: typeof asha, end = 'kyc') => `/admin/v1/creators/${who.creator().id}/${end}`;
  const responses = [
    await waiting.call('PATCH', path(waiting), kycOf(waiting)),
    await asha.call('PATCH', path(other), kycOf(asha)),
    await asha.call('POST', path(other, 'upload-kyc-files'), {}),
    await asha.call('PATCH', path(asha), kycOf(other)),
    await asha.call('PATCH', path(asha), kycOf(asha, { hasPanCard: true, panNumber: 'ABCDE1234F' })),
  ];
  expect(responses.map(({ status }) => status)).toEqual([403, 403, 403, 400, 400]);
});

test('rejected documents reopen the form; approved ones are final; all go with the account', async () => {
  const asha = await applicant('Approve');
  const { id } = asha.creator();
  const submit = () => asha.call('PATCH', `/admin/v1/creators/${id}/kyc`, kycOf(asha));
  await submit();
  const rejected = asha.creator().documents;
  await move(`identity ${id}`, 'Reject');
  expect(await asha.record()).toMatchObject({ kycStatus: 'pending', kycDetails: { name: 'Asha' } });
  await submit();
  await move(`identity ${id}`, 'Approve');
  expect((await submit()).status).toBe(409);

  const sent = [...rejected, ...asha.creator().documents];
  await asha.call('DELETE', '/main/users/user/v2');
  expect(sent.filter(({ url }) => backend.world.uploads.open(url))).toEqual([]);
});
