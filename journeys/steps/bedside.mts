// One step for each page of the bedside device's set-up: it waits for its page, and leaves it forwards.

import { expect } from '../support/journey.mts';
import type { Visit } from '../support/visitPreview.mts';
import { readPage, seePage, titles as onboardingTitles } from './onboarding.mts';
import { press } from './press.mts';

/** The name of the Wi-Fi at home. */
const WIFI = 'Lindqvist';

export const titles = {
  side: 'Which side of the bed is yours?',
  nightstand: 'Put it beside your bed',
  distance: 'Keep it close',
  direction: 'Turn it toward you',
  plug: 'Plug it in',
  networks: 'Choose your Wi-Fi',
  search: 'Connect your device',
  password: 'Join your Wi-Fi',
  wakeUpTime: 'When do you get up?',
  firstAlarm: 'Your first alarm',
};

export async function chooseBedsideDevice(visit: Visit) {
  await seePage(visit, onboardingTitles.device);
  await press(visit, /^Orvel Solvy/);
}

export async function chooseSide(visit: Visit) {
  await seePage(visit, titles.side);
  await press(visit, 'Left');
}

export async function placeDevice(visit: Visit) {
  for (const title of [titles.nightstand, titles.distance, titles.direction, titles.plug]) {
    await readPage(visit, title);
  }
}

export async function chooseNetwork(visit: Visit) {
  await seePage(visit, titles.networks);
  await press(visit, WIFI);
}

export const readPassword = ({ simulate }: Visit) =>
  simulate(
    ({ simulatedPhone }, network) => simulatedPhone.wifiNetworks.passwordOf(network) ?? '',
    WIFI,
  );

export const typePassword = ({ app }: Visit, password: string) =>
  app.getByRole('textbox', { name: 'Password' }).fill(password);

/** Picks a time such as "06:45", also in an alarm's form. */
export async function pickTime(visit: Visit, time: string) {
  await press(visit, /^Set time/);
  await visit.app.getByLabel('Set time', { exact: true }).fill(time);
  await press(visit, 'OK');
}

export async function chooseWakeUpTime(visit: Visit, time: string) {
  await seePage(visit, titles.wakeUpTime);
  await pickTime(visit, time);
  await press(visit, 'Next');
}

export const turnOnFirstAlarm = (visit: Visit) =>
  readPage(visit, titles.firstAlarm, 'Turn on alarm');

/** Moves to that time, while the phone lies untouched. */
export const sleepUntil = ({ simulate }: Visit, time: string) =>
  simulate(({ simulatedPhone: { appState, clock } }, morning) => {
    appState.set('background');
    clock.set(morning);
    appState.set('active');
  }, time);

/** The state that the device itself shows. */
export const readDevice = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone: { bedside, devices } }) => ({
    devices: devices.list().length,
    wifi: bedside.wifi(),
    alarms: bedside
      .alarms()
      .map(({ status, trigger }) => `${trigger.scheduledTime.slice(0, 16)} ${status}`),
    rang: bedside.rang().map(({ time }) => time),
  }));

/**
 * Searches for a secret in all that the application draws: its store, its pages' parameters and
 * what they hold.
 */
export const isInMemory = ({ app }: Visit, secret: string) =>
  app.locator('body').evaluate((body, text) => {
    const isRoot = (key: string) => key.startsWith('__reactContainer$');
    const waiting: unknown[] = [...body.querySelectorAll('*')].flatMap((element) =>
      Object.keys(element)
        .filter(isRoot)
        .map((key): unknown => Reflect.get(element, key)),
    );
    if (waiting.length === 0) throw new Error('The application is not drawn.');

    const seen = new Set<unknown>(waiting);
    for (const one of waiting) {
      if (typeof one === 'string' && one.includes(text)) return true;
      // Nodes are skipped, because they lead to their window, and so to the simulated phone, which
      // knows the password.
      if (typeof one !== 'object' || one === null || 'nodeType' in one || 'window' in one) continue;
      const parts = one instanceof Map ? [...one.keys(), ...one.values()] : [];
      // This reads no getters, because some of the libraries' throw.
      const fields = Object.values(Object.getOwnPropertyDescriptors(one));
      for (const part of [...parts, ...fields.map(({ value }): unknown => value)]) {
        if (!seen.has(part)) waiting.push(part);
        seen.add(part);
      }
    }
    return false;
  }, secret);

export async function expectNowhere(visit: Visit, secret: string) {
  const kept = await visit.simulate(({ simulatedPhone }) =>
    JSON.stringify([
      simulatedPhone.storage.entries(),
      simulatedPhone.log.lines(),
      simulatedPhone.metrics.list(),
      simulatedPhone.analytics.events(),
    ]),
  );
  expect(kept).not.toContain(secret);
  expect(await isInMemory(visit, secret)).toBe(false);
}
