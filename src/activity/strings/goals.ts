export const goalsStrings = {};
