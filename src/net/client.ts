import axios, { type AxiosError, type AxiosResponse } from 'axios';
import axiosRetry, { isIdempotentRequestError } from 'axios-retry';
import { Platform } from 'react-native';
import { apiEndPoints } from './endpoints';
import { logFailure } from './log';
import { type SessionOptions, withinSession } from './session';
import { apiBaseUrl, clientId } from './settings';
import { formHeaders, type LocalFile, toFormPart } from './upload';

export type ApiRequest<Params = unknown> = SessionOptions & {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** An `apiEndPoints` path with its query or id; appended directly to the base URL. */
  url: string;
  params?: Params;
  baseUrl?: string;
  /** Send `params` of a POST as they are, not as a copy of their fields. */
  directParams?: boolean;
  headers?: Record<string, string>;
};

export type UploadRequest = Omit<ApiRequest, 'params' | 'directParams'> & {
  params?: LocalFile | FormData;
  /** `params` is already a complete form. */
  isFormDataProvided?: boolean;
  /** Upload progress callback, in percent. */
  onProgress?: (percent: number) => void;
};

export type ApiResponse<Body> = Pick<AxiosResponse<Body>, 'status' | 'headers' | 'data'>;

/**
 * What `send` and `sendFile` reject with; `response` is there when the server answered.
 * @public
 */
export type ApiError<Body = { message?: string; error?: string; statusCode?: number }> = AxiosError<Body>;

/** By default, a phone keeps cookies, even after a sign-out, and shares them with the web views. */
const withCredentials = false;

const json = axios.create({
  timeout: 15_000,
  withCredentials,
  // Treat a non-JSON body (a proxy's error page, for example) as a failed request.
  responseType: 'json',
  transitional: { silentJSONParsing: false },
  headers: {
    'Accept-Headers': 'application/json',
    'Content-Type': 'application/json',
    'client-id': clientId,
  },
});

/** Long timeout for large photos and videos. */
const upload = axios.create({ timeout: 900_000, withCredentials });

/**
 * Aborts an upload after two minutes without progress. Steps are counted, because a phone stops timers while another app
 * is in front.
 */
function watchProgress() {
  const controller = new AbortController();
  let stepsLeft = 24;
  const timer = setInterval(() => {
    stepsLeft -= 1;
    if (!stepsLeft) controller.abort();
  }, 5000);
  return {
    signal: controller.signal,
    restart() {
      stepsLeft = 24;
    },
    end: () => clearInterval(timer),
  };
}

const filterPaths = [apiEndPoints.filters, apiEndPoints.searchFilters];
const patientPaths = [
  apiEndPoints.plp,
  apiEndPoints.searchplp,
  apiEndPoints.productDetails,
  apiEndPoints.areaInfo,
  apiEndPoints.productRequest,
  apiEndPoints.similarProducts,
  apiEndPoints.verifyOTP,
  apiEndPoints.register,
  apiEndPoints.user,
  apiEndPoints.sendEmailOTP,
];

/**
 * Filter requests are retried after any server error, others only when a retry cannot repeat a side effect.
 */
export function isWorthRetrying(error: AxiosError): boolean {
  const url = error.config?.url ?? '';
  const isFilter = filterPaths.some((path) => url.includes(path));
  if (!isFilter && !patientPaths.some((path) => url.includes(path))) return false;
  const status = error.response?.status;
  if (!status) return error.code === 'ERR_NETWORK';
  if (status < 500) return false;
  return isFilter
    ? status !== 504 || isIdempotentRequestError(error)
    : status !== 504 && isIdempotentRequestError(error);
}

axiosRetry(json, { retries: 2, retryDelay: (attempt) => attempt * 1500, retryCondition: isWorthRetrying });

/*
 * Phones and browsers cache responses by URL alone, so the next shopper could get those of the one before. A header
 * prevents that on a phone. A browser stores the response all the same, and services at another origin can refuse the
 * header, so there an option of `fetch` does it.
 */
const isWeb = Platform.OS === 'web';
const uncached = isWeb && { adapter: 'fetch', fetchOptions: { cache: 'no-store' } };
const authorization = (jwtToken?: string | null) =>
  jwtToken
    ? { Authorization: `Bearer ${jwtToken}`, ...(!isWeb && { 'Cache-Control': 'no-cache, no-store' }) }
    : {};
const unsupported = (method: string) => Promise.reject(new Error(`Unsupported method: ${method}`));

/** Resolves to the body for a GET and to the whole response for other methods. */
export function send<Body>(request: ApiRequest & { method: 'GET' }): Promise<Body>;
export function send<Body>(
  request: ApiRequest & { method: 'POST' | 'PUT' | 'PATCH' | 'DELETE' },
): Promise<ApiResponse<Body>>;
export function send(request: ApiRequest): Promise<unknown> {
  return withinSession(request, () => sendJson(request));
}

async function sendJson({
  method,
  url,
  params,
  baseUrl = apiBaseUrl,
  directParams = false,
  headers,
  jwtToken,
}: ApiRequest): Promise<unknown> {
  const config = { method, url: baseUrl + url, headers: { ...headers, ...authorization(jwtToken) } };
  switch (method) {
    case 'GET':
      return json
        .request({ ...config, ...(jwtToken && uncached) })
        .then((response) => response.data)
        .catch((error) => {
          logFailure('err', error);
          throw error;
        });
    case 'POST':
      return json.request({ ...config, data: directParams ? params : { ...(params as object) } });
    case 'PUT':
    case 'PATCH':
    case 'DELETE':
      return json.request({ ...config, data: params });
    default:
      return unsupported(method);
  }
}

/** Uploads one image as the form field "image", or a whole form; resolves to the response body. */
export const sendFile = <Body>(request: UploadRequest) =>
  withinSession(request, () => sendForm<Body>(request));

async function sendForm<Body>({
  method,
  url,
  params,
  baseUrl = apiBaseUrl,
  headers,
  jwtToken,
  isFormDataProvided = false,
  onProgress,
}: UploadRequest): Promise<Body> {
  if (method !== 'POST') return unsupported(method);
  const form = isFormDataProvided ? params : new FormData();
  if (!isFormDataProvided) (form as FormData).append('image', await toFormPart(params as LocalFile));
  const watch = watchProgress();
  try {
    const response = await upload.post<Body>(baseUrl + url, form, {
      headers: { ...formHeaders, ...headers, ...authorization(jwtToken) },
      signal: watch.signal,
      onUploadProgress: ({ loaded, total }) => {
        watch.restart();
        if (total) onProgress?.(Math.round((loaded * 100) / total));
      },
    });
    return response.data;
  } catch (error) {
    logFailure('err', error);
    throw error;
  } finally {
    watch.end();
  }
}
