export { connectTo, getAccountHeaders, TIME_LIMIT_MS, unread } from './connectTo';
export { FetchApiError } from './FetchApiError';
