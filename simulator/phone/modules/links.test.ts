import { expect, onTestFinished, test, vi } from 'vitest';

import { goToAppDetailsSettings, NativeLinks, onIncomingLink } from '#native';
import { simulatedPhone } from '#simulator/phone';
import { killApplication, launch } from '#simulator/testing';

const { appState, links, systemSettings } = simulatedPhone;
const LINK = 'https://links.simulated.test/sleep';

test('a link brings the running application to the front and reaches it', () => {
  const listener = vi.fn();
  onTestFinished(onIncomingLink(listener));
  appState.set('background');

  links.tap(LINK);

  expect(listener).toHaveBeenCalledExactlyOnceWith({ url: LINK });
  expect(appState.current()).toBe('active');
});

test('a link to the closed application belongs to its next start alone', async () => {
  const startAndAsk = async () =>
    (await launch(() => import('#native'))).NativeLinks.getInitialURL();
  killApplication();

  links.tap(LINK);

  expect(await startAndAsk()).toBe(LINK);
  expect(await startAndAsk()).toBeNull();
});

test('opening an address leaves the application, unless nothing takes it', async () => {
  links.setCanOpen('mailto', false);
  await expect(NativeLinks.openURL('mailto:help@simulated.test')).rejects.toThrow('NO_APPLICATION');
  expect(appState.current()).toBe('active');

  await NativeLinks.openURL(LINK);

  expect(links.opened()).toEqual([LINK]);
  expect(appState.current()).toBe('background');
});

test('the settings stay open until the person returns', async () => {
  goToAppDetailsSettings();
  await expect.poll(systemSettings.isOpen).toBe(true);

  appState.set('active');

  expect(systemSettings.isOpen()).toBe(false);
});
