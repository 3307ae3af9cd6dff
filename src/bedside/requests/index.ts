export { connectTo, getAccountHeaders, nothing, TIME_LIMIT_MS } from './connectTo';
export { FetchApiError } from './FetchApiError';
