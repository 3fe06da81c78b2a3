import { createHash } from 'node:crypto';
import axios from 'axios';
import { day, minute } from '#/core/utils/timeUnits';
import { widgetIntegrity } from '#/features/account/components/login/captchaPage';
import { apiEndPoints, capEndpoint, send, statusOf } from '#/net';
import { testBackend } from '../testing';

const backend = testBackend();

const post = (url: string, params: object, headers?: Record<string, string>) =>
  send<{ data: { access_token: string | null } }>({ method: 'POST', url, params, headers }).then(
    ({ data }) => (data.data.access_token ? 'token' : 'no token'),
    statusOf,
  );
const verify = (mobile_number: string, otp: string) => post(apiEndPoints.verifyOTP, { mobile_number, otp });
const issue = (to: string) => backend.world.codes.issue(to);

test('a code serves once, expires and allows five tries', async () => {
  const { phone } = backend.world.signIn('9811100001').customer;
  let code = issue(phone);
  expect([await verify(phone, code), await verify(phone, code)]).toEqual(['token', 400]);

  code = issue(phone);
  backend.world.clock.pass(10 * minute);
  expect(await verify(phone, code)).toBe(400);

  code = issue(phone);
  for (let i = 0; i < 5; i++) expect(await verify(phone, 'wrong')).toBe(400);
  expect(await verify(phone, code)).toBe(429);
});

test('wrong tries count over all codes of a day', async () => {
  const { phone } = backend.world.signIn('9811100006').customer;
  for (let i = 0; i < 14; i++) {
    if (i % 5 === 0) issue(phone);
    expect(await verify(phone, 'wrong')).toBe(400);
  }
  const code = issue(phone);
  expect([await verify(phone, 'wrong'), await verify(phone, code)]).toEqual([400, 429]);
  expect(() => issue(phone)).toThrow('tomorrow');
  backend.world.clock.pass(day);
  expect(await verify(phone, issue(phone))).toBe('token');
});

test('code requests need a captcha token and are limited by number', async () => {
  const mobile_number = '9811100002';
  expect(await post(apiEndPoints.sendOTPV3, { mobile_number }, { 'X-CAP-Token': 'made:up' })).toBe(403);
  for (let i = 0; i < 8; i++) issue(mobile_number);
  expect(() => issue(mobile_number)).toThrow('Too many');
});

const register = (form: object) => post(apiEndPoints.register, { name: 'Dev', ...form });

test('a new account needs the code that verified its number', async () => {
  const form = { email: 'new@example.com', mobile_number: '9811100005' };
  const otp = issue(form.mobile_number);
  expect(await register({ ...form, otp })).toBe(400);
  expect(await verify(form.mobile_number, otp)).toBe('no token');
  for (const proof of [{}, { otp: 'wrong' }, { email_otp: otp }]) {
    expect(await register({ ...form, ...proof })).toBe(400);
  }
  backend.world.clock.pass(60 * minute);
  expect([await register({ ...form, otp }), await register({ ...form, otp })]).toEqual(['token', 400]);
});

test('an account moves to another number only with its e-mail code and that number just verified', async () => {
  const { customer, token } = backend.world.signIn('9811100003', { email: 'known@example.com' });
  const form = { email: 'Known@example.com', mobile_number: '9811100004' };
  const byEmail = () => register({ ...form, email_otp: issue(customer.email) });
  const otp = issue(form.mobile_number);
  expect(await byEmail()).toBe(400);

  await verify(form.mobile_number, otp);
  expect(await register({ ...form, otp })).toBe('no token');
  expect(await register({ ...form, otp, email_otp: 'wrong' })).toBe(400);
  backend.world.clock.pass(10 * minute);
  expect(await byEmail()).toBe(400);
  expect(backend.world.customers.byToken(token)?.phone).toBe('9811100003');

  await verify(form.mobile_number, issue(form.mobile_number));
  expect(await byEmail()).toBe('token');
  expect(customer.phone).toBe(form.mobile_number);
  expect(backend.world.customers.byToken(token)).toBeUndefined();
  expect(backend.world.customers.byToken(backend.world.customers.tokenFor(customer))).toBe(customer);
});

test('an e-mail address has no comma, and may have all else that real ones have', async () => {
  const check = (email: string) =>
    send({ method: 'GET', url: `${apiEndPoints.user}?email=${encodeURIComponent(email)}` }).then(
      () => 'sound',
      statusOf,
    );
  const sound = ['rahul+shop@gmail.com', "d.o'brien@mail.co.in", 'r_s-1@x.example', ' Rahul@Gmail.com '];
  expect(await Promise.all(sound.map(check))).toEqual(sound.map(() => 'sound'));
  const wrong = ['rahul,sharma@gmail.com', 'rahul@gmail,co.in', 'a@b.de;c@d.de', 'rahul@gmail'];
  expect(await Promise.all(wrong.map(check))).toEqual(wrong.map(() => 400));
});

test('the served captcha widget has the hash that the app pins', async () => {
  const { data } = await axios.get(`${capEndpoint}/widget.js`, { responseType: 'arraybuffer' });
  expect(`sha384-${createHash('sha384').update(Buffer.from(data)).digest('base64')}`).toBe(widgetIntegrity);
});
