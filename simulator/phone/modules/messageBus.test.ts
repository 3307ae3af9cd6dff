import { expect, onTestFinished, test, vi } from 'vitest';

import { MessageBusModule, onBusMessage } from '#native';

test('a message reaches every listener, after the sender has gone on', async () => {
  const listener = vi.fn<() => void>();
  onTestFinished(onBusMessage(listener));
  onTestFinished(onBusMessage(listener));

  MessageBusModule.postMessage('DeviceChange', '', '{}', Date.now(), 'id');
  expect(listener).not.toHaveBeenCalled();

  await vi.waitFor(() => expect(listener).toHaveBeenCalledTimes(2));
  expect(listener).toHaveBeenLastCalledWith({ typeTag: 'DeviceChange', payload: '{}' });
});
