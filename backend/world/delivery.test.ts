import { createWorld } from '.';

const { delivery } = createWorld();

test.each([
  ['a pincode of one area', { pincode: '560038' }, { sla: 1, qcServiceable: true, areas: ['Indiranagar'] }],
  ['a pincode far from any store', { pincode: '194101' }, { sla: 7, qcServiceable: false, areas: ['Leh'] }],
  [
    'a pincode that is only known by its district',
    { pincode: '560095' },
    { sla: 1, qcServiceable: true, areas: ['Bengaluru'] },
  ],
  [
    'a position',
    { position: { lat: 19.06, lon: 72.83 } },
    { sla: 1, qcServiceable: true, areas: ['Bandra West'] },
  ],
  [
    'a saved address: days by its pincode, quick delivery by its place',
    { pincode: '560038', position: { lat: 13.6, lon: 77.6 } },
    { sla: 1, qcServiceable: false, areas: ['Indiranagar'] },
  ],
])('delivers to %s', (_, place, { sla, qcServiceable, areas }) => {
  const promise = delivery.promise(place);
  expect(promise).toMatchObject({ sla, qcServiceable });
  expect(promise?.area_info.map((area) => area.postalLocation)).toEqual(areas);
});

test.each([
  ['a pincode that is not served', { pincode: '744301' }],
  ['a pincode that does not exist', { pincode: '000000' }],
  ['a position abroad', { position: { lat: 48.1, lon: 11.6 } }],
  ['nowhere', {}],
])('does not deliver to %s', (_, place) => {
  expect(delivery.promise(place)).toBeUndefined();
});
