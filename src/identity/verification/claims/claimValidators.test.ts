/*
 * Checks both claim validators through `getClaimValidator`: which texts they accept, and what they
 * make of them.
 */
import { expect, test } from 'vitest';

import { getClaimValidator } from './claimValidators';

const validatePhone = getClaimValidator('unverified_kms_phone');
const validateEmail = getClaimValidator('unverified_kms_email');
const addressOfLength = (length: number) => '@example.com'.padStart(length, 'm');

test.each([
  '(206) 555-0123',
  '206-555-0123',
  '+1 206 555 0123',
  ' 2065550123 ',
  '٢٠٦٥٥٥٠١٢٣',
  '\u202A+1\u00A0206.555.0123\u202C',
])('"%s" is a mobile number', (text) => {
  expect(validatePhone(text)).toEqual({
    normalized: '+12065550123',
    formatted: '+1 (206) 555-0123',
  });
});

// Without its plus, "12065550123" gets another "+1" in front and then has eleven digits instead of
// ten. A tab isn't among the removed characters.
test.each(['', '12065550123', '+442065550123', '206\t5550123', '206555012'])(
  '"%s" is no mobile number',
  (text) => expect(validatePhone(text)).toBeUndefined(),
);

test.each([
  [' maya@example.com ', 'maya@example.com'],
  ['ma ya@example.com', 'ma ya@example.com'],
  [addressOfLength(50), addressOfLength(50)],
  [addressOfLength(51), undefined],
  ['maya.lind@example', undefined],
  ['@example.com', undefined],
  ['maya@example.com\nx', undefined],
])('the address "%s" is sent as %s', (text, sent) => {
  expect(validateEmail(text)?.normalized).toBe(sent);
});
