/*
 * Runs the whole application against a simulated phone and service, and checks that today's voice
 * tone figures outlive a restart without a network. `readToday` walks through home, the Health tab
 * and the landing page in that order and returns the three texts. The test compares one reading
 * from before the restart with one from after it.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, seeHome, startApplication } from '#simulator/testing';

const { band, clock, network, voice } = simulatedPhone;

/** Reads today's figures on home, on the Health tab and on the domain's page. */
async function readToday() {
  const textOf = async (testID: string) => (await screen.findByTestId(testID)).textContent;
  await seeHome();
  await screen.findByTestId('vbmHomePageTile');
  // The container can appear before its figures do, so the test waits for a digit. Reading at once
  // could compare two placeholders, which would be equal without proving anything.
  await waitFor(async () => expect(await textOf('tile-metadata-container')).toMatch(/\d/));
  const tile = await textOf('tile-metadata-container');
  fireEvent.click(await screen.findByRole('tab', { name: 'Health' }));
  await waitFor(async () => expect(await textOf('hub_tone_card_with_accessory')).toMatch(/\d/));
  const card = await textOf('hub_tone_card_with_accessory');
  // `getByText` throws if the text is absent, so this line is a check although its result is
  // unused.
  within(await screen.findByTestId('ingress-list-active')).getByText('Voice tone');
  await openPage('VBMLandingPage');
  await screen.findByText('How you sounded');
  const count = await textOf('vbm-landing-page-list-header-view-title-suffix');
  return { tile, card, count };
}

test('after a restart without a network, today is as the service told it before', async () => {
  simulatedPhone.reset({ paired: true });
  // Without the band, the restart interrupts no sync.
  band.leaveReach();
  clock.set('2025-06-13T12:00');
  voice.enrol();
  simulatedHealthData.addToneDay('person-maya', '2025-06-13', {
    count: 3,
    utterances: 100,
    sessionSubtype: 'VbmLive',
  });
  await startApplication();
  const before = await readToday();
  expect(before.count).toBe('3');

  // The network goes before the restart, so the new start can't fetch the day again and has to
  // show what the device kept.
  network.goOffline();
  await restartApplication();
  expect(await readToday()).toEqual(before);
});
