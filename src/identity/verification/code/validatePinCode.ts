type PinCodeValidationResult =
  | { type: 'ValidPinCodeResult'; code: string }
  | { type: 'InvalidPinCodeResult' };

/** Checks that a code has six digits. Spaces around it are ignored, as they come from pasting. */
export function validatePinCode(text = ''): PinCodeValidationResult {
  const code = text.trim();
  return /^\d{6}$/.test(code)
    ? { type: 'ValidPinCodeResult', code }
    : { type: 'InvalidPinCodeResult' };
}
