import { act } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { isShown, open, pageText, pass, press } from '../developer.fixtures';

const { band, bandWithScreen, bluetooth, network, storage } = simulatedPhone;

async function scanAndTouch(name: RegExp) {
  await press('Scan');
  await pass();
  await press(name);
  await pass(4000);
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('a band is found and paired, and the page follows its battery', async () => {
  await open('AccessoryScannerPage');
  await scanAndTouch(/Orvel Band 1A2B/);
  expect(band.isPaired()).toBe(true);
  expect(['Connected', '1.2.0', band.serialNumber].filter((text) => !isShown(text))).toEqual([]);

  for (const [level, status, text] of [
    [5, 'DISCHARGING', 'On battery'],
    [6, 'CHARGING', 'Charging'],
    [100, 'FULL', 'Fully charged'],
  ] as const) {
    act(() => band.setBattery(level, status));
    await pass(0);
    expect(pageText()).toMatch(new RegExp(`Battery${level}\\s*%.*${text}`));
  }
});

test('the band with a screen waits for its wearer', async () => {
  bandWithScreen.enterReach();
  await open('AccessoryScannerPage');
  await scanAndTouch(/Orvel Vistel/);
  expect(isShown('Confirm on the band')).toBe(true);

  bandWithScreen.confirm();
  await pass(1000);
  expect(storage.get('StoredAccessory')).toContain('Orvel Vistel');
});

test('a band that has lost its keys is paired again', async () => {
  simulatedPhone.reset({ paired: true });
  await open('AccessoryScannerPage');
  await press('Scan');
  await press(/Touch to pair again/);
  band.loseKeys();
  await pass(4000);
  expect([band.sessionStatus(), isShown('Connected')]).toEqual(['ConnectedAndHealthy', true]);
});

test.each([
  ['the bond', () => band.refuse('bondAccessory'), /Pairing failed/],
  ['the connection', () => band.refuse('Connected'), /connection to the band failed/],
  ['the keys', () => band.refuse('HasKeys'), /agree on keys/],
  ['the link', () => network.goOffline(), /needs the network/],
])('a failure of %s is told, and leaves nothing behind', async (_, misbehave, text) => {
  await open('AccessoryScannerPage');
  misbehave();
  await scanAndTouch(/Orvel Band 1A2B/);
  expect([isShown(text), band.state().isBonded]).toEqual([true, false]);
  expect(storage.get('StoredAccessory')).toBeFalsy();
});

test.each([
  [() => bluetooth.turnOff(), /Bluetooth is off/],
  [() => band.leaveReach(), /No band was found/],
])('a scan without a result says why (%#)', async (prepare, text) => {
  prepare();
  await open('AccessoryScannerPage');
  await press('Scan');
  await pass(10_000);
  expect([isShown(text), isShown('Scanning…')]).toEqual([true, false]);
});
