export const feedStrings = {};
