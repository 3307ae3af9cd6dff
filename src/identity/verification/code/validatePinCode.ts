type PinCodeValidationResult =
  | { type: 'ValidPinCodeResult'; code: string }
  | { type: 'InvalidPinCodeResult' };

/** Six digits. Blanks around them come with pasting, and are dropped. */
export function validatePinCode(text = ''): PinCodeValidationResult {
  const code = text.trim();
  return /^\d{6}$/.test(code)
    ? { type: 'ValidPinCodeResult', code }
    : { type: 'InvalidPinCodeResult' };
}
