export { anyAnswer, connectTo, getAccountHeaders, TIME_LIMIT_MS } from './connectTo';
export { FetchApiError } from './FetchApiError';
