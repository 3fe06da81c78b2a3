import { createServer, type IncomingHttpHeaders, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { AxiosError, type AxiosResponse } from 'axios';
import { type ApiRequest, isWorthRetrying, send, sendFile } from './client';
import { apiEndPoints } from './endpoints';
import { describeFailure } from './log';

// Reading a file is platform-specific, so the mock sends its URI instead.
jest.mock('./upload', () => ({ formHeaders: {}, toFormPart: async ({ uri }: { uri: string }) => uri }));

type RecordedRequest = { method?: string; url?: string; headers: IncomingHttpHeaders; body: string };

/** Stub server: returns the configured responses and records requests. With the status 0 it never responds. */
let server: Server;
let baseUrl: string;
let requests: RecordedRequest[] = [];
let answer = { status: 200, body: '{"ok":true}' };

beforeAll(async () => {
  server = createServer((request, response) => {
    const parts: Buffer[] = [];
    request.on('data', (part) => parts.push(part));
    request.on('end', () => {
      const { method, url, headers } = request;
      requests.push({ method, url, headers, body: Buffer.concat(parts).toString() });
      if (answer.status)
        response.writeHead(answer.status, { 'content-type': 'application/json' }).end(answer.body);
    });
  });
  await new Promise<void>((listening) => server.listen(0, listening));
  baseUrl = `http://localhost:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  requests = [];
  answer = { status: 200, body: '{"ok":true}' };
});
afterEach(() => jest.restoreAllMocks());

test.each<[string, Pick<ApiRequest, 'params' | 'directParams'>, string]>([
  ['GET', { params: { a: 1 } }, ''],
  ['POST', { params: { a: 1 } }, '{"a":1}'],
  ['POST', {}, '{}'],
  ['POST', { params: [1, 2], directParams: true }, '[1,2]'],
  ['PUT', { params: { a: 1 } }, '{"a":1}'],
  ['PATCH', {}, ''],
  ['DELETE', { params: [{ product_id: 7 }] }, '[{"product_id":7}]'],
])('%s with %j carries "%s"', async (method, request, body) => {
  const result = await send({ method: method as 'POST', url: '/a?b=c', baseUrl, ...request });
  expect(requests).toMatchObject([{ method, url: '/a?b=c', body }]);
  if (method === 'GET') expect(result).toEqual({ ok: true });
  else expect(result).toMatchObject({ status: 200, data: { ok: true } });
});

test('a request identifies the app, and only with a token the shopper, whose response no cache may keep', async () => {
  const headers = { Authorization: 'mine', 'X-CAP-Token': 'c' };
  await send({ method: 'GET', url: '/', baseUrl, jwtToken: null });
  await send({ method: 'GET', url: '/', baseUrl, jwtToken: 't', headers });
  expect(requests[0].headers).toMatchObject({
    'client-id': 'harbor_lumens',
    'accept-headers': 'application/json',
  });
  expect(requests[0].headers).not.toHaveProperty('authorization');
  expect(requests[1].headers).toMatchObject({
    authorization: 'Bearer t',
    'cache-control': 'no-cache, no-store',
    'x-cap-token': 'c',
  });
});

test('an error response reaches the caller', async () => {
  answer = { status: 409, body: '{"message":"Sold out"}' };
  const request = send({ method: 'POST', url: '/', baseUrl });
  await expect(request).rejects.toMatchObject({ response: { status: 409, data: { message: 'Sold out' } } });
});

test('a non-JSON response is an error, and its body is not logged', async () => {
  const log = jest.spyOn(console, 'info').mockImplementation();
  const request = (status: number) => {
    answer = { status, body: '<h1>Sign in to the station WLAN</h1>' };
    return expect(send({ method: 'GET', url: '/a?b=c', baseUrl })).rejects.toMatchObject({
      response: { status },
    });
  };
  await request(200);
  await request(502);
  expect(log.mock.calls).toEqual([['err ==> GET /a 200 ERR_BAD_RESPONSE'], ['err ==> GET /a 502']]);
  answer = { status: 200, body: '' };
  expect(await send({ method: 'GET', url: '/', baseUrl })).toBe('');
});

test('an unsupported method is not sent', async () => {
  const method = 'HEAD' as 'GET';
  await expect(send({ method, url: '/', baseUrl })).rejects.toThrow('Unsupported method: HEAD');
  await expect(sendFile({ method: 'PUT', url: '/', baseUrl })).rejects.toThrow('Unsupported method: PUT');
  expect(requests).toEqual([]);
});

test('a listing request is tried three times, with increasing delays', async () => {
  const pauses: (number | undefined)[] = [];
  const wait = setTimeout;
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(((go: () => void, time = 0) => {
    pauses.push(time);
    return wait(go, time < 5000 ? 0 : time);
  }) as typeof setTimeout);
  answer = { status: 503, body: '{}' };
  const request = send({ method: 'GET', url: `${apiEndPoints.plp}?page=1`, baseUrl });
  await expect(request).rejects.toMatchObject({ response: { status: 503 } });
  expect(requests).toHaveLength(3);
  expect(pauses).toEqual(expect.arrayContaining([1500, 3000]));
});

const failure = (method: string, url: string, status?: number, code?: string) =>
  new AxiosError(
    'failed',
    code,
    { method, url: `https://main${url}` } as never,
    undefined,
    status ? ({ status } as AxiosResponse) : undefined,
  );

const { plp, searchFilters, verifyOTP, sendOTPV3, cart } = apiEndPoints;

test.each<[string, string, number | undefined, string | undefined, boolean]>([
  ['get', searchFilters, 500, undefined, true],
  ['get', searchFilters, 504, undefined, true],
  ['post', searchFilters, 500, undefined, true],
  ['post', searchFilters, 504, undefined, false],
  ['get', plp, 500, undefined, true],
  ['get', plp, 504, undefined, false],
  ['get', plp, 404, undefined, false],
  ['get', plp, undefined, 'ERR_NETWORK', true],
  ['get', plp, undefined, 'ECONNABORTED', false],
  ['post', verifyOTP, 500, undefined, false],
  ['post', verifyOTP, undefined, 'ERR_NETWORK', true],
  ['post', sendOTPV3, undefined, 'ERR_NETWORK', false],
  ['get', cart, 500, undefined, false],
])('%s %s that ended with %s %s is retried: %s', (method, url, status, code, isTriedAgain) => {
  expect(isWorthRetrying(failure(method, url, status, code))).toBe(isTriedAgain);
});

test('an image is sent as the form field "image", a whole form unchanged, and progress is reported', async () => {
  const upload = { method: 'POST', url: '/photos', baseUrl, jwtToken: 't' } as const;
  const progress: number[] = [];
  const params = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' };
  expect(await sendFile({ ...upload, params, onProgress: (percent) => progress.push(percent) })).toEqual({
    ok: true,
  });
  const form = new FormData();
  form.append('title', 'Kurta');
  await sendFile({ ...upload, params: form, isFormDataProvided: true });

  expect(progress.at(-1)).toBe(100);
  expect(requests.map(({ body }) => /name="(\w+)"\s+(\S+)/.exec(body)?.slice(1))).toEqual([
    ['image', 'file:///a.jpg'],
    ['title', 'Kurta'],
  ]);
  expect(requests[0].headers).toMatchObject({ authorization: 'Bearer t' });
  expect(requests[0].headers).not.toHaveProperty('client-id');
});

test('an upload fails after two minutes without progress', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const arrived = new Promise((resolve) => server.prependOnceListener('request', resolve));
  answer = { status: 0, body: '' };
  const upload = sendFile({
    method: 'POST',
    url: '/',
    baseUrl,
    params: new FormData(),
    isFormDataProvided: true,
  });
  const outcome = jest.fn();
  upload.catch(({ code }) => outcome(code));
  await arrived;
  await jest.advanceTimersByTimeAsync(110_000);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(15_000);
  expect(outcome).toHaveBeenCalledWith('ERR_CANCELED');
  jest.useRealTimers();
});

test('a log line has the method, path and error, and no secrets', () => {
  const url = '/users/user/v3?phone=9876543210#x';
  expect(describeFailure(failure('get', url, 401))).toBe('GET /users/user/v3 401');
  expect(describeFailure(failure('get', url, undefined, 'ERR_NETWORK'))).toBe(
    'GET /users/user/v3 ERR_NETWORK failed',
  );
});
