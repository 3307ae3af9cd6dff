export { anyAnswer, connectTo, getAccountHeaders } from './connectTo';
export { FetchApiError } from './FetchApiError';
