/*
 * Runs the band details page against simulated bands, covering the connection, the stored band, a
 * firmware update and the profile editor. Alerts are compared as whole lists, so an unexpected
 * extra one fails the test as well.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { isShown, open, pageText, pass, press, takeAlerts } from '../developer.fixtures';

const { band, bandWithScreen, storage } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ paired: true }));

test.each(['Disconnected', 'Failed', 'Released', 'Disposed'])(
  '"%s" of this band alone clears the blocks',
  async (event) => {
    await open('AccessoryDetailPage');
    // The same event from another band comes first and must leave the page as it was. Without this
    // step, a page that ignored the sender would pass.
    bandWithScreen.report('SessionEvent', event);
    await pass();
    expect(pageText()).toContain('Needs Setup: false');

    band.report('SessionEvent', event);
    await pass();
    expect(isShown('Device Information')).toBe(false);

    // The button's text shows that the page now takes the band as disconnected, and pressing it
    // must bring the information back.
    await press('Connect');
    expect(pageText()).toContain(`Serial Number: ${band.serialNumber}`);
  },
);

// A second band is paired first, so the stored band has to change when the one on the page
// connects.
test('a band that connects becomes the stored one, unless it is that already', async () => {
  bandWithScreen.pair();
  await open('AccessoryDetailPage', { accessory: band.accessory });

  await press('Reset Connection');
  await pass(1000);
  expect(storage.get('StoredAccessory')).toContain(band.accessory.identifier);

  // This entry is removed together with the band's record, so it shows whether that was replaced.
  storage.set('ConnectivityBleBroadcastingState', 'Broadcasting');
  await press('Reset Connection');
  await pass(1000);
  expect(storage.get('ConnectivityBleBroadcastingState')).toBe('Broadcasting');
});

test('firmware: check, update, progress, reboot, new version', async () => {
  band.setFirmware(110);
  // At 20 the update is refused with an error, and at 80 further down it starts.
  band.setBattery(20);
  await open('AccessoryDetailPage');
  await press('OTA');
  await press('Update Firmware');
  expect(takeAlerts()).toEqual([expect.stringMatching(/^Error while performing update:\n./)]);

  band.setBattery(80);
  // Holds the update midway so that the progress can be read before it moves on.
  const stop = band.stopBefore('InProgress', 4);
  await press('Check for Update');
  expect(takeAlerts()).toEqual(['Version 1.2.0 firmware update is available']);
  await press('Update Firmware');
  await pass(1000);
  expect(takeAlerts()).toEqual(['Firmware update initiated...']);
  // The two texts are separate elements, and the page's text joins them without a space.
  expect(pageText()).toContain('Firmware Update State: InProgressFirmware Update Progress: 30%');

  stop.goOn();
  // Once the new version is installed, the same check must find nothing more.
  await pass(8000);
  await press('Check for Update');
  expect(takeAlerts()).toEqual(['No firmware update is currently available']);
  await press('Info');
  expect(pageText()).toContain('Version: 120');
});

test('an edited profile reaches a band that was away, and a wrong heart rate does not', async () => {
  await open('AccessoryDetailPage');
  // The start sends the profile after home's first figures, as soon as the code for it has been
  // loaded.
  await waitFor(() => expect(band.state().receivedSettings).toHaveLength(1));
  await press('Settings');
  await pass();
  expect(takeAlerts()).toEqual(['Pulled accessory setting successfully Orvel Band 1A2B']);

  // A function, because changing the view unmounts the editor, and an element found earlier would
  // no longer be on the page.
  const field = () => screen.getByLabelText<HTMLInputElement>('Resting heart rate BPM');
  // The second character is the letter o, not a zero.
  fireEvent.change(field(), { target: { value: '6o' } });
  await press('Update settings');
  expect(takeAlerts()).toEqual([expect.stringContaining('"6o" is no heart rate')]);

  // Out of reach, the band can't take the profile yet, so the alert speaks of acceptance and not
  // of delivery.
  band.leaveReach();
  fireEvent.change(field(), { target: { value: '49' } });
  await press('Right', 'radio');
  await press('Deliver on reconnect', 'switch');
  await press('Update settings');
  expect(takeAlerts()).toEqual(['Setting accepted for delivery']);

  band.enterReach();
  await pass(2100);
  // Leaving the settings and coming back discards what was typed, so the values checked below come
  // from a new reading.
  await press('Info');
  await press('Settings');
  await pass();
  expect([
    field().value,
    screen.getByRole('radio', { name: 'Right' }).getAttribute('aria-checked'),
  ]).toEqual(['49', 'true']);
});

test('without a band the editor reads nothing', async () => {
  // Replaces the paired phone set up before each test with one that has no band.
  simulatedPhone.reset({ onboarded: true });
  await open('AccessoryDetailPage');
  await press('Settings');
  expect(takeAlerts()).toEqual(['Accessory is not defined']);
});
