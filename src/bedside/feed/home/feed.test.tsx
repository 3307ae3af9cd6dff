import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { createElement } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { SAYRA_DEEP_LINKS, setTimeOfOOBE } from '#bedside/device';
import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, gatherCards, renderPages } from '#simulator/testing';

import { loadPresentableData, registerPresentableData } from './listener';

const { clock, devices, links, metrics, steps } = simulatedPhone;

const nameOf = ({ key }: { key: string }) => key.replace(/^pct:\/\/nocturo\/|(Feed)?Card$/g, '');

/** The cards that the feed would show now. */
async function dueCards() {
  const request = { ...feedRequest };
  const registered = await gatherCards(registerPresentableData());
  const loaded = await Promise.all(
    registered.map((card) => gatherCards(loadPresentableData(request, card))),
  );
  return loaded.flat().map(nameOf);
}

let start: number;

beforeEach(() => {
  simulatedPhone.reset({ onboarded: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
  devices.add();
  // The test begins on a Wednesday.
  start = clock.set('2025-06-11T10:00');
});

async function press(name: string) {
  const button = await screen.findByRole('button', { name });
  await act(async () => void fireEvent.click(button));
}

const FIRST_WEEK = ['PrivacyRavelo', 'QSG', 'SmartAlarm', 'WakeLight'];
const SECOND_WEEK = ['SayraRoutines', 'SayraSmartAlarms', 'AskSayra'];
const SUNDAY = 'CalibrationReminder';

test.each([
  ['2025-06-11T09:00', FIRST_WEEK],
  ['2025-06-14T10:00', FIRST_WEEK],
  ['2025-06-15T23:59', [...FIRST_WEEK, SUNDAY]],
  ['2025-06-18T09:59', FIRST_WEEK],
  ['2025-06-18T10:00', SECOND_WEEK],
  ['2025-06-25T10:00', []],
  ['2025-07-06T10:00', [SUNDAY]],
])('the cards at %s', async (time, cards) => {
  await setTimeOfOOBE(start);
  clock.set(time);
  expect(await dueCards()).toEqual(cards);

  devices.remove();
  expect(await dueCards()).toEqual([]);
});

test('the phone is asked for the device once for all cards', async () => {
  steps.clear();
  await dueCards();
  expect(steps.list().filter((step) => step.includes('.getDevices'))).toHaveLength(1);
});

test('a device whose set-up nobody knows of has no week', async () => {
  expect(await dueCards()).toEqual([]);
});

async function showCard(name: string) {
  const registered = await gatherCards(registerPresentableData());
  const card = registered.find((one) => nameOf(one) === name);
  const Card = () =>
    card && createElement<{ cardKey: string }>(card.component, { cardKey: card.key });
  const otherPages = ['NocturoQuickStartGuidePage', 'NocturoTipsAndTricks', 'SayraPrivacyPage'];
  return renderPages({ Feed: { screen: Card } }, 'Feed', undefined, { otherPages });
}

test.each([
  ['PrivacyRavelo', 'Learn more', 'NocturoQuickStartGuidePage'],
  ['QSG', 'Open the guide', 'NocturoQuickStartGuidePage'],
  ['SmartAlarm', 'Watch the videos', 'NocturoTipsAndTricks'],
  ['WakeLight', 'Watch the videos', 'NocturoTipsAndTricks'],
  ['SayraRoutines', 'Open routines in Sayra', SAYRA_DEEP_LINKS.ROUTINES],
  ['SayraSmartAlarms', 'Open alarms in Sayra', SAYRA_DEEP_LINKS.SMART_ALARMS],
  ['AskSayra', 'Set up Sayra', 'SayraPrivacyPage'],
  [SUNDAY, 'Does your device still face you? Check its position', 'NocturoTipsAndTricks'],
])('the card %s leads on', async (name, link, target) => {
  const { pageInFront } = await showCard(name);
  await press(link);
  await waitFor(() => expect([pageInFront().name, ...links.opened()]).toContain(target));
});

test('a card that was pressed is gone for good, also when nothing opens its link', async () => {
  await setTimeOfOOBE(start);
  clock.set('2025-06-19T10:00');
  links.setCanOpen('https', false);
  await showCard('SayraSmartAlarms');
  await press('Open alarms in Sayra');

  await waitFor(async () => expect(await dueCards()).toEqual(['SayraRoutines', 'AskSayra']));
  expect(metrics.values('NocturoSayraSmartAlarmsCardPress', 'Exception')).toEqual([1]);
});
