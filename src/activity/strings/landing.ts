export const landingStrings = {};
