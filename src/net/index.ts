export { send, sendFile } from './client';
export { apiEndPoints } from './endpoints';
export { isRefusal, refusalMessage, statusOf } from './errors';
export { logFailure } from './log';
export {
  adminApiBaseUrl,
  apiBaseVisenzeUrl,
  CustomerSupportApiBaseUrl,
  capEndpoint,
  NotificationsApiBaseUrl,
  newApiBaseUrl,
  visenzeKeys,
} from './settings';
