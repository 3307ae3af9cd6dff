/** Converts a preference's key: "MealTypes" becomes "meal_types". */
export const convertPrefKeytoSnakeCase = (key: string): string =>
  key.replace(/[A-Z]/g, (letter, place) => (place > 0 ? '_' : '') + letter.toLowerCase());
