export const graphsStrings = {};
