export const sessionsStrings = {};
