const DATA_IS_WRONG = [400, 413, 422];

/**
 * Whether a service that answers so says that the data itself is wrong: it would say so again. All
 * else is about the token, the address or the moment, and who sends keeps the data until that has
 * passed.
 */
export const isRefusalForGood = (status: number): boolean => DATA_IS_WRONG.includes(status);
