const DATA_IS_WRONG = [400, 413, 422];

/**
 * Whether this status means that the data itself is wrong, so that the service would always refuse
 * it. All others are about the token, the address or the moment. In these cases, keep the data and
 * send it later.
 */
export const isRefusalForGood = (status: number): boolean => DATA_IS_WRONG.includes(status);
