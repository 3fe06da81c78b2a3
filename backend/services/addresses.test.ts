import axios from 'axios';
import { testBackend } from '../testing';

const backend = testBackend();

const call = (method: string, path: string, token: string, data?: object) =>
  axios({
    method,
    url: `${backend.url}/main/users/${path}`,
    data,
    headers: { authorization: `Bearer ${token}` },
    validateStatus: null,
  });

const home = {
  name: 'Arjun',
  phone: '9111111111',
  address1: 'Neem Street',
  address2: 'Flat 4',
  city: 'Bengaluru',
  province: 'Karnataka',
  zip: '560038',
  default: true,
};

test('only the owner can change an address, an unserved pincode is told apart, and ids are not reused', async () => {
  const { token, customer } = backend.world.signIn('9111111111');
  const stranger = backend.world.signIn('9111111112').token;
  const id = (await call('POST', 'address/v4', token, { ...home, id: '' })).data.address_id;

  expect((await call('POST', 'address/v4', stranger, { ...home, id })).status).toBe(404);
  expect((await call('DELETE', `address/v2?address_id=${id}`, stranger)).status).toBe(404);
  expect((await call('POST', 'address/v4', token, { ...home, id, zip: '744301' })).status).toBe(422);
  expect((await call('POST', 'address/v4', token, { ...home, id, phone: '1' })).status).toBe(400);
  expect(customer.addresses).toEqual([{ ...home, id }]);

  await call('DELETE', `address/v2?address_id=${id}`, token);
  await call('POST', 'address/v3', token, home);
  await call('POST', 'address/v3', token, { ...home, address2: 'Flat 5' });
  expect(customer.addresses.map((address) => [address.id === id, address.default])).toEqual([
    [false, false],
    [false, true],
  ]);
});

test('a create that is sent again saves one address', async () => {
  const { token, customer } = backend.world.signIn('9111111113');
  const create = async () => (await call('POST', 'address/v4', token, { ...home, id: '' })).data.address_id;
  expect(await create()).toBe(await create());
  expect(customer.addresses).toHaveLength(1);
});

test('around every served pincode, place details, the address lookup and the delivery check agree', () => {
  const { geography, delivery, shop } = backend.world;
  for (const { pincode } of shop.pincodes.filter((area) => area.served)) {
    const found = geography.search(pincode);
    expect(found.length).toBeGreaterThan(5);
    for (const { place_id } of found) {
      const { location, ...address } = geography.details(place_id);
      const position = { lat: location.lat, lon: location.lng };
      expect(address.pincode).toBe(pincode);
      expect(delivery.promise({ position })?.area_info[0].pincode).toBe(pincode);
      expect(geography.addressAt({ lat: position.lat + 0.001, lon: position.lon + 0.001 }).address).not.toBe(
        address.address,
      );
    }
  }
});
