export { connectTo, getAccountHeaders, nothing } from './connectTo';
export { FetchApiError } from './FetchApiError';
export { giveUpAfter, TIME_LIMIT_MS } from './giveUpAfter';
