import { expect, test } from 'vitest';

import { createSetUpState } from '../flow/machine/SetUpState';
import { listNetworks } from './listNetworks';
import { validatePassword } from './validatePassword';

const network = (ssid: string, signalStrength: number) => ({
  ssid,
  keyManagement: 'WPA_PSK',
  signalStrength,
});

test('a network is listed once, by its best access point, and a nameless one never', () => {
  const reported = [network('B', -80), network('', -40), network('A', -60), network('B', -50)];
  const { otherNetworks } = listNetworks(createSetUpState(), [], reported);
  expect(otherNetworks).toEqual([network('B', -50), network('A', -60)]);
});

test('rows keep their places, and stay the same objects while they look the same', () => {
  const first = listNetworks(createSetUpState(), [], [network('A', -50), network('B', -60)]);
  const before = { ...createSetUpState(), ...first };

  const trembling = [network('B', -59), network('A', -51)];
  expect(listNetworks(before, [], trembling).otherNetworks).toBe(first.otherNetworks);

  const { otherNetworks } = listNetworks(
    before,
    [],
    [network('C', -40), network('B', -80), network('A', -50)],
  );
  expect(otherNetworks.map(({ ssid }) => ssid)).toEqual(['A', 'B', 'C']);
  expect(otherNetworks[0]).toBe(first.otherNetworks[0]);
});

test.each([
  ['1234567', 'WPA_PSK', false],
  ['12345678', 'WPA_PSK', true],
  [' 234567 ', 'WPA_PSK', true],
  ['äöüß', 'WPA_PSK', true],
  ['x'.repeat(63), 'WPA_PSK', true],
  ['x'.repeat(64), 'WPA_PSK', false],
  ['0aF9'.repeat(16), 'WPA_PSK', true],
  ['', 'WPA3_SAE', true],
  ['abcde', 'WEP', true],
])('the password "%s" for %s: %s', (password, keyManagement, isPossible) => {
  expect(validatePassword(password, keyManagement)).toBe(isPossible);
});
