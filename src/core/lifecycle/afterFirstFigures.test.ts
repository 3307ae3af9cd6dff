import { expect, test, vi } from 'vitest';

import { hasSettled, launch } from '#simulator/testing';

const launchLifecycle = () => launch(() => import('#core/lifecycle'));

test("what waits for home's figures goes on as soon as they show, and who comes later at once", async () => {
  const { afterFirstFigures, noteFirstFigures } = await launchLifecycle();
  const first = afterFirstFigures();
  expect(await hasSettled(first)).toBe(false);

  noteFirstFigures();
  await first;
  await afterFirstFigures();
});

test('without any it goes on after five seconds', async () => {
  vi.useFakeTimers();
  const { afterFirstFigures } = await launchLifecycle();
  const onEnd = vi.fn<() => void>();
  void afterFirstFigures().then(onEnd);

  await vi.advanceTimersByTimeAsync(4400);
  expect(onEnd).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(600);
  expect(onEnd).toHaveBeenCalledOnce();
});
