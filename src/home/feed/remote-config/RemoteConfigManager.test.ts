import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { publishConfig } from '../feed.fixtures';
import { defaultRemoteConfig } from './HomePageRemoteConfig';
import { RemoteConfigManager } from './RemoteConfigManager';

const parseErrors = () => simulatedPhone.metrics.values('RemoteConfigParseError', 'Count');

test.each([
  { cacheTimeoutMs: '500' },
  { belowTheFoldTimeoutMs: -1 },
  { blockedCardKeys: null },
  { dynamicSetSlots: 'feed' },
  { cardsDealerSetPattern: ['static'] },
  { cardsDealerSetPattern: ['dynamic', 'sideways'] },
])('%j gives way to its default, and the rest counts', async (wrong) => {
  publishConfig({ ...wrong, featuredContentSize: 2 });

  expect(await RemoteConfigManager().fetchRemoteConfig()).toEqual({
    ...defaultRemoteConfig,
    featuredContentSize: 2,
  });
});

test('a document that lacks a key, or is none, changes nothing', async () => {
  const manager = RemoteConfigManager();
  const listener = vi.fn();
  manager.registerUpdateListener(listener);
  publishConfig({ cacheTimeoutMs: 200 });
  await manager.fetchRemoteConfig();

  publishConfig({ cacheTimeoutMs: 300, featuredContentSize: undefined });
  await manager.fetchRemoteConfig();
  simulatedPhone.remoteConfiguration.setText('RivuzeHomePage-1.0', 'null');
  await expect(manager.fetchRemoteConfig()).rejects.toThrow('no JSON object');

  expect(manager.getRemoteConfig().cacheTimeoutMs).toBe(200);
  expect(listener).toHaveBeenCalledOnce();
  expect(parseErrors()).toEqual([0, 1]);
});

test('a listener that throws is counted, and the document stays accepted', async () => {
  const manager = RemoteConfigManager();
  manager.registerUpdateListener(() => {
    throw new Error('Broken');
  });
  publishConfig({ cacheTimeoutMs: 200 });

  expect(await manager.fetchRemoteConfig()).toMatchObject({ cacheTimeoutMs: 200 });
  expect(parseErrors()).toEqual([1]);
});
