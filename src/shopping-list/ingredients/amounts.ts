// How amounts are read and written.

/** Fractions in thousandths, each with its character. */
const FRACTIONS = [
  ['⅛', 125],
  ['¼', 250],
  ['⅓', 333],
  ['⅜', 375],
  ['½', 500],
  ['⅝', 625],
  ['⅔', 667],
  ['¾', 750],
  ['⅞', 875],
] as const;

/** Thirds are rounded, so that two thirds and two thirds are a little more than one and a third. */
const TOLERANCE = 2;

const FRACTION_CHARACTERS = FRACTIONS.map(([character]) => character).join('');
const FRACTION_IN_DIGITS = /^(?:(\d+)\s+)?(\d+)\s*[/⁄]\s*(\d+)/;
const FRACTION_IN_CHARACTERS = new RegExp(`^\\d*\\s*[${FRACTION_CHARACTERS}]`);
const AMOUNT_START = new RegExp(`^[0-9${FRACTION_CHARACTERS}]`);

/** Whether a text begins as an amount does. */
export const startsWithAmount = (text: string) => AMOUNT_START.test(text);

/** "1½" is 1.5, an empty text 0. What is no number is NaN. */
export function convertNumberStringToNumber(text: string): number {
  const fraction = FRACTIONS.find(([character]) => text.includes(character));
  if (!fraction) return Number(text);

  const [character, thousandths] = fraction;
  return Number(text.slice(0, text.indexOf(character))) + thousandths / 1000;
}

/** The amount with which a recipe's text begins: "1 1/2", "½", "2 large". Without one it's 1. */
export function readQuantity(text = ''): number {
  const trimmed = text.trim();
  const [, whole = 0, part, parts] = FRACTION_IN_DIGITS.exec(trimmed) ?? [];
  const [inCharacters] = FRACTION_IN_CHARACTERS.exec(trimmed) ?? [];

  let quantity = Number.parseFloat(trimmed);
  if (part) quantity = Number(whole) + Number(part) / Number(parts);
  else if (inCharacters) quantity = convertNumberStringToNumber(inCharacters);
  return toQuantity(quantity);
}

/** What is no amount counts as 1. */
export const toQuantity = (quantity: number | null | undefined) =>
  quantity && quantity > 0 && Number.isFinite(quantity) ? quantity : 1;

/** The amount as people write it, rounded up to the next fraction: "1½". */
export function decimalToFraction(quantity: number): string {
  const whole = Math.floor(quantity);
  const rest = Math.round(1000 * (quantity - whole));
  if (rest <= TOLERANCE) return String(whole);

  const fraction = FRACTIONS.find(([, thousandths]) => rest <= thousandths + TOLERANCE);
  if (!fraction) return String(Math.round(quantity));
  return whole > 0 ? `${whole}${fraction[0]}` : fraction[0];
}
