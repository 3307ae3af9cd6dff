import { missingData } from './tables/missingData';

/** Whether a text is in capitals. A single one, as in "98 °F", is a unit or an initial. */
function isInCapitals(text: string) {
  return text === text.toUpperCase() && /[A-Z]{2}/.test(text);
}

function toSentenceCase(text: string) {
  return text.toLowerCase().replace(/(^\s*|[.!?]\s+|\n)\S/gu, (start) => start.toUpperCase());
}

/** Converts a visible text for the screen reader, which would spell out words in capitals. */
export function formatAccessible(text: string): string {
  if (text === missingData.shown) return missingData.spoken;
  return isInCapitals(text) ? toSentenceCase(text) : text;
}
