import { utf8ToBytes } from '@noble/hashes/utils.js';

/** The security type of an open network. */
export const OPEN = 'NONE';
/** The security type of nearly every home's network. */
export const WPA = 'WPA_PSK';

const ANY_WPA = /^WPA\d?_PSK$/;
const HEXADECIMAL_KEY = /^[\da-f]{64}$/i;

/** Whether the password is possible for this security type. For an unknown type, any is. */
export function validatePassword(password: string, keyManagement: string): boolean {
  if (!ANY_WPA.test(keyManagement)) return true;
  const { length } = utf8ToBytes(password);
  return (length >= 8 && length <= 63) || HEXADECIMAL_KEY.test(password);
}
