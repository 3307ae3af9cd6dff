import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { forgetSetUp, setTimeOfOOBE, setUserHasTappedFeedCard } from '#bedside/device';
import {
  deviceInformationHandler,
  emitDeviceAddedEvent,
  initializeDeviceInformationHandler,
  OrvelSolvyDeviceType,
} from '#connectivity/devices';
import { nocturoManifest } from '#manifest/bedside';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, gatherCards, openPage, startApplication } from '#simulator/testing';

import { loadPresentableData, registerPresentableData } from '../feedListener';

const { clock, devices, links, log, metrics, steps, storage } = simulatedPhone;

const FIRST_WEEK = ['PrivacyRavelo', 'QSG', 'SmartAlarm', 'WakeLight'];
const SECOND_WEEK = ['AskSayra', 'SayraRoutines', 'SayraSmartAlarms'];
const SUNDAY = ['CalibrationReminder'];

/** What the feed would show now. */
async function dueCards() {
  const registered = await gatherCards(registerPresentableData());
  const loaded = await Promise.all(
    registered.map((card) => gatherCards(loadPresentableData(feedRequest, card))),
  );
  const names = loaded.flat().map(({ key }) => key.replace(/^pct:\/\/nocturo\/|(Feed)?Card$/g, ''));
  return names.sort();
}

// A Wednesday.
const SET_UP = '2025-06-11T10:00';

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
  devices.add();
  clock.set(SET_UP);
});

test.each([
  ['2025-06-11T09:00', FIRST_WEEK],
  ['2025-06-14T10:00', FIRST_WEEK],
  ['2025-06-15T23:59', [...SUNDAY, ...FIRST_WEEK]],
  ['2025-06-18T09:59', FIRST_WEEK],
  ['2025-06-18T10:00', SECOND_WEEK],
  ['2025-06-25T10:00', []],
  ['2025-07-06T10:00', SUNDAY],
])('the cards at %s', async (time, cards) => {
  await setTimeOfOOBE(Date.now());
  clock.set(time);
  expect(await dueCards()).toEqual([...cards].sort());

  devices.remove();
  expect(await dueCards()).toEqual([]);
});
