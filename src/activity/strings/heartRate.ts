export const heartRateStrings = {};
