import { missingData } from './tables/missingData';

/** A lone capital, as in "98 °F", is a unit or an initial. */
function isInCapitals(text: string) {
  return text === text.toUpperCase() && /[A-Z]{2}/.test(text);
}

function toSentenceCase(text: string) {
  return text.toLowerCase().replace(/(^\s*|[.!?]\s+|\n)\S/gu, (start) => start.toUpperCase());
}

/** A shown text as the screen reader should get it, which would spell out words in capitals. */
export function formatAccessible(text: string): string {
  if (text === missingData.shown) return missingData.spoken;
  return isInCapitals(text) ? toSentenceCase(text) : text;
}
