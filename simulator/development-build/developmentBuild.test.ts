/*
 * Runs the development build's helpers against the simulated phone, without a real one. The first
 * test relies on the automatic answers, which come a while after the phone's state changes, so it
 * polls for their effects. The second puts a stub in place of the native view manager and looks at
 * the arguments that reach it.
 */
import { beforeAll, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { answerForPerson } from './answerForPerson';
import { loadFromPreviewServer } from './loadFromPreviewServer';

const { appState, inAppBrowser, links, notifications } = simulatedPhone;

// Once is enough for the file, since each call would add another subscription.
beforeAll(answerForPerson);

const openedBy = (moduleName: string, functionName: string, ...args: unknown[]) => {
  // Object() turns a missing module into an empty object, so the call below fails with a
  // TypeError.
  const module = Object(globalThis.phoneHost?.connect().findModule(moduleName));
  return module[functionName](...args);
};

test('the application comes back from each link, and goes on hearing answers', async () => {
  const say = vi.spyOn(console, 'log').mockImplementation(() => {});

  await openedBy('Links', 'openURL', 'https://pages.simulated.test/help');
  expect(appState.current()).toBe('background');
  await expect.poll(() => appState.current()).toBe('active');

  await openedBy('ExternalWebContentNativeModule', 'launchUrlWithInAppBrowser', 'https://a.test');
  await expect.poll(() => inAppBrowser.url()).toBeNull();

  expect(links.opened()).toEqual(['https://pages.simulated.test/help']);
  // One line tells of the other application and one of the in-app browser's page.
  expect(say).toHaveBeenCalledTimes(2);
  expect(
    await openedBy('NotificationsModule', 'triggerFirstTimeNotificationPermissionPrompt'),
  ).toBe(true);
  expect(notifications.status()).toBe('Authorized');
});

test("views get the preview server's addresses of simulated hosts, and texts stay as they are", () => {
  const createNode = vi.fn<(...args: unknown[]) => void>();
  // The stub must be there first, because loadFromPreviewServer wraps the manager it finds and
  // does nothing without one.
  vi.stubGlobal('nativeFabricUIManager', { createNode, measure: 'as it was' });
  loadFromPreviewServer();

  const manager = Reflect.get(globalThis, 'nativeFabricUIManager');
  const uri = 'https://media.simulated.test/a.png';
  manager.createNode(2, 'RCTImageView', 1, { source: [{ uri }], width: 10 }, 'handle');
  // The same address under "text" rather than "uri" must stay.
  manager.createNode(4, 'RCTRawText', 1, { text: uri }, 'handle');

  const served = 'http://127.0.0.1:5173/cloud/media.simulated.test/a.png';
  expect(createNode.mock.calls).toEqual([
    [2, 'RCTImageView', 1, { source: [{ uri: served }], width: 10 }, 'handle'],
    [4, 'RCTRawText', 1, { text: uri }, 'handle'],
  ]);
  expect(manager.measure).toBe('as it was');
});
