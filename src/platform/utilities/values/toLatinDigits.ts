/** Converts the digits of an Arabic or a Persian keyboard. */
export const toLatinDigits = (text: string): string =>
  // The last digit of such a character's code is its value.
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) & 0xf));
