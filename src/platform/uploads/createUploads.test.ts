/*
 * These tests pin down the order between uploads and deletions: a deletion waits for the running
 * uploads that its scope reaches, and uploads of such data wait for the deletion in turn. A
 * hand-operated cloud decides when an upload arrives, and its list shows what would remain there.
 * Running uploads and finished deletions are kept by the module and not by `createUploads`, so the
 * tests share them, and each one has to let its uploads end.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';

import { hasSettled } from '#simulator/testing';

import { createUploads, withoutUploads } from './createUploads';

/** Creates a cloud that records all uploads. */
function createCloud() {
  const arrived: string[] = [];
  return {
    arrived,
    /** Begins an upload, which takes until `arrive` is called. */
    upload(name: string) {
      let arrive = () => {};
      const upload = vi.fn(
        () => new Promise<void>((resolve) => (arrive = () => resolve(void arrived.push(name)))),
      );
      // The wrapper looks `arrive` up at each call, because the resolving function exists only
      // once the upload has begun. Returning the variable itself would hand out the empty
      // function.
      return { upload, arrive: () => arrive() };
    },
    deleteAll: async () => void arrived.splice(0),
  };
}

afterEach(() => void vi.useRealTimers());

test('a deletion waits for what is on its way, and nothing of the same workout follows it', async () => {
  const { arrived, upload, deleteAll } = createCloud();
  const workout = createUploads('All');
  const first = upload('first');
  const sending = workout.send(first.upload);
  // The upload has to be running by now, since a deletion waits only for those that it finds at
  // its start.
  await vi.waitFor(() => expect(first.upload).toHaveBeenCalled());

  const deletion = withoutUploads('All', deleteAll);
  const next = upload('next');
  // The deletion counts as running as soon as `withoutUploads` returns, so this upload waits for
  // it, then finds it among the finished ones and rejects without being called.
  const waiting = workout.send(next.upload);
  expect(await hasSettled(deletion)).toBe(false);
  first.arrive();
  await Promise.all([sending, deletion]);
  await expect(waiting).rejects.toThrow('deleted');
  await expect(workout.send(next.upload)).rejects.toThrow('deleted');
  expect(next.upload).not.toHaveBeenCalled();
  expect(arrived).toEqual([]);

  // New uploads ignore the deletions that finished before their creation, so the same scope works
  // again.
  await createUploads('All').send(async () => void arrived.push('of the next workout'));
  expect(arrived).toHaveLength(1);
});

test('once uploads are stopped, the last one has arrived, and none follows it', async () => {
  const { arrived, upload } = createCloud();
  const assessment = createUploads('Brask');
  const clip = upload('clip');
  const sending = assessment.send(clip.upload);
  await vi.waitFor(() => expect(clip.upload).toHaveBeenCalled());
  const stopping = assessment.stop();
  expect(await hasSettled(stopping)).toBe(false);
  clip.arrive();
  await Promise.all([sending, stopping]);
  const late = upload('late');
  await expect(assessment.send(late.upload)).rejects.toThrow('wants it');
  expect([arrived, late.upload.mock.calls]).toEqual([['clip'], []]);
});

test('when the cloud refuses the deletion, uploads go on', async () => {
  const { arrived } = createCloud();
  const assessment = createUploads('Brask');
  let refuse = () => {};
  const deletion = withoutUploads(
    'All',
    () => new Promise((_, reject) => (refuse = () => reject(new Error('Not now')))),
  );
  const sending = assessment.send(async () => void arrived.push('clip'));
  expect(await hasSettled(sending)).toBe(false);
  // The deletion must have reached the cloud's step by now, or else `refuse` would still be the
  // empty function and nothing would end the deletion.
  refuse();
  await expect(deletion).rejects.toThrow('Not now');
  // A refused deletion isn't added to the finished ones, so the waiting upload goes ahead instead
  // of rejecting.
  await sending;
  expect(arrived).toEqual(['clip']);
});

test('a deletion leaves other uploads alone', async () => {
  const { arrived, upload, deleteAll } = createCloud();
  const scan = upload('photo');
  const sending = createUploads('VBC').send(scan.upload);
  await vi.waitFor(() => expect(scan.upload).toHaveBeenCalled());
  // The scan arrives only after this line, so a deletion that waited for another scope's upload
  // wouldn't get past it.
  await withoutUploads('Brask', deleteAll);
  scan.arrive();
  await sending;
  expect(arrived).toEqual(['photo']);
});

test('what takes long can end at the signal; what never ends has the deletion fail, and nothing goes', async () => {
  const uploads = createUploads('Brask');
  const untilInterrupted = uploads.send(
    (interrupted) =>
      new Promise<void>((resolve) => interrupted.addEventListener('abort', () => resolve())),
  );
  await hasSettled(untilInterrupted);
  await withoutUploads('VBC', async () => {});
  expect(await hasSettled(untilInterrupted)).toBe(false);
  await withoutUploads('Brask', async () => {});
  await untilInterrupted;

  vi.useFakeTimers();
  // This upload ignores its signal. It resolves when the test finishes, so that it doesn't stay
  // among the running ones.
  void createUploads('Brask').send(
    () => new Promise<unknown>((resolve) => onTestFinished(resolve)),
  );
  await vi.advanceTimersByTimeAsync(0);
  const deleteAll = vi.fn<() => Promise<void>>();
  // The clock has to move while the deletion waits, so both run together. The `catch` turns the
  // expected rejection into a value.
  const [failure] = await Promise.all([
    withoutUploads('Brask', deleteAll).catch((error: unknown) => error),
    vi.advanceTimersByTimeAsync(60_000),
  ]);
  expect(failure).toBeInstanceOf(Error);
  expect(deleteAll).not.toHaveBeenCalled();
});
