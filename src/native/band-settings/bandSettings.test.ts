/*
 * Pins the protobuf wire format of the band settings messages: encoded output is compared byte for
 * byte as hex, and hand-built bytes are decoded to fix defaults, unknown enum values and repeated
 * fields.
 */
import { expect, test } from 'vitest';

import {
  HapticsV1,
  OptionalBoolean,
  OptionalFloat32,
  OptionalInt32,
  SettingDataIdentifierV1,
  TimeZoneV1,
  UserProfileV1,
} from '.';

const toHex = (bytes: Uint8Array) =>
  Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join(' ');

// An unset field writes nothing, while an explicit zero value still writes `08 00`. An int32 of -1
// is sign-extended to 64 bits, hence ten varint bytes; 1991 becomes `c7 0f` (71 + 15 * 128).
test.each([
  ['', HapticsV1.encode({})],
  ['08 00', HapticsV1.encode({ touchFeedbackEnabled: OptionalBoolean.BOOLEAN_ABSENT })],
  ['0a 06 0a 04 55 54 43 30', TimeZoneV1.encode({ timeZoneRuleV1: { specifierString: 'UTC0' } })],
  ['0d 00 00 e0 3f', OptionalFloat32.encode({ value: 1.75 })],
  ['08 ff ff ff ff ff ff ff ff ff 01', OptionalInt32.encode({ value: -1 })],
  [
    '0a 05 0d 00 00 e0 3f 12 05 0d 00 00 80 42 1a 03 08 c7 0f 22 02 08 3c 28 01 30 02',
    UserProfileV1.encode({
      heightMeters: { value: 1.75 },
      weightKilograms: { value: 64 },
      birthYear: { value: 1991 },
      restingHeartRateBeatsPerMinute: { value: 60 },
      deviceLocation: 1,
      gender: 2,
    }),
  ],
])('the bytes "%s" are frozen', (hex, writer) => {
  expect(toHex(writer.finish())).toBe(hex);
});

test('a missing switch reads as absent, and a missing member of a group as nothing', () => {
  const empty = new Uint8Array();
  expect(HapticsV1.decode(empty).touchFeedbackEnabled).toBe(OptionalBoolean.BOOLEAN_ABSENT);
  expect(OptionalInt32.decode(empty).value).toBeNull();
  expect(SettingDataIdentifierV1.decode(empty).featureV1).toBeNull();
});

test('an unlisted number is kept, and a nested message that comes twice is replaced', () => {
  // Decoding lets 7 through; only `verify` reports it.
  const haptics = HapticsV1.decode(Uint8Array.of(0x08, 7));
  expect(haptics.touchFeedbackEnabled).toBe(7);
  expect(HapticsV1.verify(haptics)).toBe('touchFeedbackEnabled: enum value expected');

  // The first occurrence holds "Z" (0x5a), the second has length 0. Merging the two would leave
  // "Z", so the empty string proves replacement.
  const twice = Uint8Array.of(0x0a, 3, 0x0a, 1, 0x5a, 0x0a, 0);
  expect(TimeZoneV1.decode(twice).timeZoneRuleV1?.specifierString).toBe('');
});
