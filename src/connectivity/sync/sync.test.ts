/*
 * Runs the whole sync on a simulated phone and checks what people and the rest of the application
 * notice of it. A test disturbs a part of the phone, before or after the start, and moves the fake
 * clock with `pass`. Then it compares the spinner, the toasts, the last error and the updates that
 * the domains receive, while `causes` tells which syncs have reached the band. `preparePhone` runs
 * before each test, so each begins with a paired phone and two batches on the band.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone, syncSteps } from '#simulator/phone';

import { launchSync, pass, preparePhone, startSync, WHOLE_SYNC_MS } from './sync.fixtures';

/**
 * These are taken just once, so the tests count on `reset` keeping the same objects.
 */
const { appState, band, clock, metrics, network, steps } = simulatedPhone;
const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

/**
 * Has one entry for each sync that the band knows of, oldest first, so its length also counts the
 * syncs.
 */
const causes = () => band.traces().map(({ cause }) => cause);
const storedTime = () =>
  simulatedPhone.storage.get('onlyCopy:account.MAYA:person-maya:last_ui_update_key');

beforeEach(preparePhone);

describe('start-up', () => {
  test('opening the application syncs, tells every domain once and keeps the time', async () => {
    const app = await launchSync();
    // The fake clock stands still from here until the first `pass`, so the sync's start time can
    // be expected to the millisecond.
    const opened = Date.now();
    app.initializeSyncStateObserver();
    // An error left from earlier, so that "NotAvailable" below proves that a successful sync
    // clears it.
    app.lastSyncErrorStringIdBehaviorSubject.next('NO_INTERNET');
    await app.start();
    expect(app.isSyncing()).toBe(true);

    await pass(WHOLE_SYNC_MS);
    expect(app.isSyncing()).toBe(false);
    expect(band.batchCount()).toBe(0);
    expect(app.updates).toEqual([{ traceId: band.traces()[0]?.traceId, syncStartTime: opened }]);
    // The colon and the closing brace enclose the number, so a longer one that merely contains it
    // wouldn't match.
    expect(storedTime()).toContain(`:${opened}}`);
    expect(app.lastError()).toBe('NotAvailable');

    const posted = simulatedPhone.harmexMonitor.states('UiDataSync');
    // A state may be posted several times in a row, and only the changes count: "Active",
    // "Active", "Complete" becomes "Active", "Complete". The first one stays, as it's compared
    // with undefined.
    expect(posted.filter((state, index) => state !== posted[index - 1])).toEqual([
      'Inactive',
      'Initializing',
      'Active',
      'Complete',
      'Inactive',
    ]);
    expect(simulatedPhone.pipelineDiagnostics.events()).toContainEqual(
      expect.objectContaining({
        eventType: 'UISyncEvent',
        result: 'success.UISyncUpdateMessage',
        durationMs: metrics.values('Sync', 'Time')[0],
        metadata: expect.objectContaining({ 'Sync.SuccessRate': 1 }),
      }),
    );
  });

  test('it is refused before the end of onboarding; afterwards two calls make one manager', async () => {
    const app = await launchSync();
    const [early, late] = [vi.fn<() => void>(), vi.fn<() => void>()];
    // Registered before the others, so its rejection would show if it kept `early` from being
    // called.
    app.registerForSyncManager(() => Promise.reject(new Error('Of no concern to others')));
    app.registerForSyncManager(early);
    await app.setHasUserCompletedLastOobe(false);
    await expect(app.start()).rejects.toBeInstanceOf(app.UISyncInitializationError);
    expect(early).not.toHaveBeenCalled();

    await app.setHasUserCompletedLastOobe(true);
    await Promise.all([app.start(), app.start()]);
    await app.start();
    // The manager exists by now, so this callback is called during the registration; no time
    // passes before the check. `early` had to wait for the first start that succeeded.
    app.registerForSyncManager(late);
    expect([early.mock.calls.length, late.mock.calls.length]).toEqual([1, 1]);
    await pass(WHOLE_SYNC_MS);
    expect(causes()).toEqual(['APP_FOREGROUNDED']);
  });

  test('in the background nothing syncs until the application is active', async () => {
    appState.set('background');
    const app = await startSync();
    // The pull is sent in the background and leaves no trace: the only cause at the end is the
    // return to the foreground. "inactive" isn't enough for a sync either.
    app.pull();
    appState.set('inactive');
    expect(app.isSyncing()).toBe(false);

    appState.set('active');
    await pass(WHOLE_SYNC_MS);
    expect(causes()).toEqual(['APP_FOREGROUNDED']);
  });

  test('a failed initialisation is said, and the sync runs all the same', async () => {
    steps.refuse('DataPipeline.getLatestEvents');
    const app = await startSync();
    await pass(WHOLE_SYNC_MS);

    expect(app.toastIds()).toEqual(['UI_SYNC_INIT_ERROR']);
    expect(app.updates).toHaveLength(1);
  });

  test('outside the main experience nothing syncs, and its return does', async () => {
    const app = await startSync();
    // After 300 ms the sync is still under way, so the logout has to end it without an update.
    await pass(300);
    app.rivuzeLifecycleManager.notifyLogOut();
    await pass(WHOLE_SYNC_MS);
    app.rivuzeLifecycleManager.notifyOobeStart();
    // Neither a connection nor a return to the foreground may start a sync during onboarding. Only
    // the notification of the main experience does.
    app.registerForSyncManager(({ send }) => send(app.connectionMessage(Date.now())));
    appState.set('background');
    appState.set('active');
    expect([app.isSyncing(), app.updates]).toEqual([false, []]);

    app.rivuzeLifecycleManager.notifyMainExperience();
    await pass(WHOLE_SYNC_MS);
    expect(app.updates).toHaveLength(1);
  });
});

describe('without the band', () => {
  test('out of reach: the toast after 4 s, fresh pages, and the time stays', async () => {
    simulatedPhone.gates.setTreatment('UISyncAccessoryNotConnected', 'T1');
    const app = await startSync();
    await pass(HOUR_MS);
    // Taken after a complete sync, so there is a stored time that the pull could wrongly replace.
    // Pages that are refreshed without the band's data don't count as synced.
    const before = storedTime();
    band.leaveReach();

    app.pull();
    await pass(3999);
    expect(app.toasts()).toEqual([]);
    await pass(1);
    expect(app.toasts()[0]?.text).toMatch(/^Your band isn't connected\.\nKeep .* \(Err:11\)$/);
    // No trace of the band belongs to this update, so it bears a special id instead.
    expect(app.updates.at(-1)?.traceId).toContain(app.SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID);
    expect([app.isSyncing(), app.lastError()]).toEqual([false, 'NO_ACCESSORY_CONNECTED']);
    expect(storedTime()).toBe(before);
  });

  test('that is off the account, it says so in place of a sync', async () => {
    const app = await launchSync();
    await app.Connectivity.deregisterDevice(band.accessory);
    await app.start();
    await pass(WHOLE_SYNC_MS);

    expect([app.lastError(), causes()]).toEqual(['ACCESSORY_NEEDS_SETUP', []]);
  });

  test('a band that connects while it is polled for is synced', async () => {
    band.dropConnection();
    const app = await startSync();
    // Up to 4 s may go by in polling, the same limit after which the toast appears above, and then
    // a whole sync has to fit in.
    await pass(4000 + WHOLE_SYNC_MS);
    expect([band.batchCount(), app.toasts()]).toEqual([0, []]);
  });

  test.each([
    ['BLUETOOTH_DISABLED', () => simulatedPhone.bluetooth.turnOff()],
    ['BLUETOOTH_PERMISSIONS_DENIED', () => simulatedPhone.permissions.set('bluetooth', 'denied')],
    ['NotAvailable', () => simulatedPhone.reset({ signedIn: true })],
  ])('the pages refresh at once, and the last error is %s', async (lastError, prepare) => {
    prepare();
    const app = await startSync();
    // Moves the clock by nothing and runs only what is due already. The 4 s of polling would
    // therefore make this test fail.
    await pass(0);

    expect([app.updates.length, app.lastError()]).toEqual([1, lastError]);
    expect(storedTime()).toBeFalsy();
  });
});

describe('trouble on the way', () => {
  test.each([
    ['request', 'ERROR_COMMUNICATING_WITH_ACCESSORY'],
    ['read', 'ERROR_COMMUNICATING_WITH_ACCESSORY'],
    ['upload', 'UI_SYNC_DATA_PIPELINE_UPLOAD_ERROR'],
  ] as const)('a refused %s says %s, and the next sync brings it all', async (step, id) => {
    // Refuses just once, so the pull below meets a band that works again.
    band.refuse(step, 1);
    const app = await startSync();
    await pass(WHOLE_SYNC_MS);
    expect([app.isSyncing(), app.toastIds(), app.updates]).toEqual([false, [id], []]);

    app.pull();
    await pass(WHOLE_SYNC_MS);
    expect([band.batchCount(), app.lastError()]).toEqual([0, 'NotAvailable']);
  });

  test('a service that stays down is tried again in silence, ever later, until a sync succeeds', async () => {
    band.refuse('upload');
    const app = await startSync();
    await pass(WHOLE_SYNC_MS);
    const spinners: boolean[] = [];
    // Subscribes after the first sync has failed, so the list holds only what the silent
    // repetitions show.
    app
      .getSyncStateObservable()
      .subscribe((state) => spinners.push(app.shouldSyncSpinnerShowing(state)));
    await pass(14 * MINUTE_MS);
    // Three repetitions fit into 14 minutes, as each failure makes the pause longer. They add no
    // toast to the one of the first sync.
    expect(causes()).toEqual(['APP_FOREGROUNDED', 'FOLLOW_UP', 'FOLLOW_UP', 'FOLLOW_UP']);
    expect([app.toasts().length, spinners.includes(true)]).toEqual([1, false]);

    band.recover('upload');
    await pass(10 * MINUTE_MS);
    expect([app.updates.length, app.lastError()]).toEqual([1, 'NotAvailable']);
    // The repetition that succeeds does show the spinner for a while, unlike those that failed.
    expect([spinners.includes(true), app.isSyncing()]).toEqual([true, false]);

    const { length } = causes();
    await pass(HOUR_MS);
    // After a success no further repetition is planned, so an hour adds no cause.
    expect(causes()).toHaveLength(length);
  });

  test('who asks gets no pause that has grown since', async () => {
    band.refuse('upload');
    const app = await startSync();
    await pass(30 * MINUTE_MS);
    app.pull();
    await pass(2 * MINUTE_MS);
    // A follow-up within 2 minutes of the pull means that the pause has begun small again, though
    // half an hour of failures had stretched it.
    expect(causes().slice(-2)).toEqual(['PULL_TO_REFRESH', 'FOLLOW_UP']);
  });

  test('of the sync of a workout that fails, the page of the workout tells, and no toast', async () => {
    const app = await startSync();
    await pass(WHOLE_SYNC_MS);
    band.refuse('request');
    app.registerForSyncManager(({ send }) => send(app.liveWorkoutOngoingMessage(Date.now())));
    await pass(WHOLE_SYNC_MS);
    expect([app.lastError(), app.toasts()]).toEqual(['ERROR_COMMUNICATING_WITH_ACCESSORY', []]);
  });

  test('who pulls during a silent sync sees it, and hears how it ends', async () => {
    band.refuse('upload');
    const app = await startSync();
    await pass(WHOLE_SYNC_MS);
    // Goes on in steps of 100 ms until the first follow-up has just begun, so that the pull falls
    // into the middle of it.
    while (causes().length === 1) await pass(100);
    expect(app.isSyncing()).toBe(false);

    app.pull();
    expect(app.isSyncing()).toBe(true);
    await pass(WHOLE_SYNC_MS);
    // The pull joins the running sync instead of starting a third one. It makes that sync visible,
    // so its failure adds a second toast to the one from the start.
    expect([causes().length, app.isSyncing(), app.toasts().length]).toEqual([2, false, 2]);
  });

  test('a connection that drops while the band is read ends the sync', async () => {
    const app = await startSync();
    await pass(400);
    band.dropConnection();
    await pass(150);
    expect(app.toastIds()).toEqual(['ERROR_COMMUNICATING_WITH_ACCESSORY']);
    // Both batches are still on the band, so a reading that breaks off loses nothing. The sync
    // ends within 150 ms of the drop and doesn't wait for a time limit.
    expect([app.isSyncing(), band.batchCount()]).toEqual([false, 2]);
  });

  test('a lost network is said, and the upload that the phone ends later reaches the pages', async () => {
    const stop = band.stopBefore('upload');
    const app = await startSync();
    const syncStartTime = Date.now();
    await pass(WHOLE_SYNC_MS);
    network.goOffline();
    stop.goOn();
    await pass(0);
    expect(app.toasts()).toMatchObject([{ toastID: 'NO_INTERNET', icon: expect.anything() }]);
    expect([app.isSyncing(), app.updates]).toEqual([false, []]);

    await pass(30_000);
    // The delay of 5 s is longer than the 3 s that pass before the next check, so that check finds
    // the late upload still running, with the spinner on.
    simulatedCloud.service('healthData').delay(5000);
    network.goOnline();
    await pass(WHOLE_SYNC_MS);
    expect([app.isSyncing(), app.updates]).toEqual([true, []]);
    await pass(20_000);
    expect(app.isSyncing()).toBe(false);
    // The late update bears the trace id and the start time of the first sync. The stored time is
    // that one too, although the upload ended more than 30 s later, as the band was read then.
    expect(app.updates).toEqual([{ traceId: band.traces()[0]?.traceId, syncStartTime }]);
    expect(causes()).toHaveLength(1);
    expect(storedTime()).toContain(`:${syncStartTime}}`);
  });

  test.each([
    ['request', 30_000, 'SYNC_REQUEST_TIMEOUT'],
    ['confirm', 60_500, 'DATA_PIPELINE_TIME_OUT'],
  ] as const)('silence at %s ends the sync after %d ms', async (step, ms, id) => {
    band.silence(step);
    const app = await startSync();
    // One millisecond before the limit the sync must still be running. The end is checked less
    // strictly, up to 3 s after it.
    await pass(ms - 1);
    expect(app.isSyncing()).toBe(true);
    await pass(WHOLE_SYNC_MS);
    expect([app.isSyncing(), app.toastIds()]).toEqual([false, [id]]);
  });

  test('a slow pipeline is given all the time it needs while it reports', async () => {
    // A delay of 50 s is below the silence of about 60 s that ends a sync, so the limit has to
    // count from the latest report and not from the start.
    band.delay('read', 50_000);
    const app = await startSync();
    await pass(110_000);
    expect([app.updates.length, app.toasts()]).toEqual([1, []]);
  });

  test.each([
    ['fails', 'UI_SYNC_UI_UPDATE_ERROR', () => Promise.reject(new Error('No'))],
    ['hangs', 'UI_SYNC_UI_UPDATE_ERROR', () => new Promise(() => {})],
    ['is offline', 'NO_INTERNET', () => Promise.reject(network.goOffline())],
  ])('a listener that %s stops no other, and says %s', async (_, id, update) => {
    const app = await startSync({ name: 'Troubled', update });
    // The extra 30 s are for the listener that hangs, as the sync waits that long before it gives
    // up on it.
    await pass(30_000 + WHOLE_SYNC_MS);

    expect([app.isSyncing(), app.updates.length, app.toastIds()]).toEqual([false, 1, [id]]);
    // The recorder got its update, but the time isn't stored unless all listeners succeed.
    expect(storedTime()).toBeFalsy();
  });
});

describe('to the background and back', () => {
  // Runs each step of a sync with a short and a long absence: "upload", for example, gives a case
  // with 1000 ms and one with 3,600,000 ms.
  test.each(syncSteps.flatMap((step) => [1000, HOUR_MS].map((ms) => [step, ms] as const)))(
    'before %s, for %d ms: no spinner stays, and no error shows',
    async (step, ms) => {
      const stop = band.stopBefore(step);
      const app = await startSync();
      await pass(WHOLE_SYNC_MS);
      appState.set('background');
      clock.jump(ms);
      appState.set('active');
      // The step goes on only after the return, so the application comes back to a sync that is
      // still open.
      stop.goOn();
      await pass(WHOLE_SYNC_MS);

      expect([app.isSyncing(), band.batchCount()]).toEqual([false, 0]);
      // The number of updates is left open, as a long absence may lead to a second sync.
      expect(app.updates).not.toEqual([]);
      expect([app.toasts(), app.lastError()]).toEqual([[], 'NotAvailable']);
    },
  );

  test('who comes back just before the time is up gives the pipeline all of it again', async () => {
    const stop = band.stopBefore('upload');
    const app = await startSync();
    await pass(WHOLE_SYNC_MS);
    appState.set('background');
    await pass(55_000);
    appState.set('active');
    // 3 s and 55 s have passed before the return, just under the limit of about 60 s. With these
    // 50 s it's 108 s, which only works if the return restarts the count.
    await pass(50_000);
    stop.goOn();
    await pass(WHOLE_SYNC_MS);
    expect([causes().length, app.updates.length, app.toasts()]).toEqual([1, 1, []]);
  });

  test('an update that is overdue makes way for a new sync', async () => {
    const app = await startSync({ name: 'Slow', update: () => new Promise(() => {}) });
    await pass(WHOLE_SYNC_MS);
    appState.set('background');
    clock.jump(HOUR_MS);
    appState.set('active');
    await pass(WHOLE_SYNC_MS);
    expect(causes()).toHaveLength(2);
    // The recorder hears of both syncs. The second update hangs as well, but its 30 s aren't over
    // yet, so there is no toast.
    expect(app.updates).toHaveLength(2);
    expect(app.toasts()).toEqual([]);
  });
});

describe('a change of person', () => {
  const THEO = 'person-theo';
  // Tells to whose records the band's data went, as the cloud keeps them by person.
  const hasSteps = (personId: string) =>
    simulatedHealthData.recordsOf(personId, 'Steps').length > 0;

  test('holds nobody up with an upload that waits for the earlier one', async () => {
    addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    band.silence('upload');
    const app = await startSync();
    await pass(WHOLE_SYNC_MS);
    expect(app.isSyncing()).toBe(true);

    band.recover('upload');
    const { Persons } = await import('#platform/persons');
    await Persons.setCurrentPersonId(THEO);
    await pass(2 * WHOLE_SYNC_MS);
    expect(app.isSyncing()).toBe(false);
    expect(band.traces().at(-1)).toMatchObject({ personId: THEO, phase: 'ended' });
  });

  test('leaves what the band has recorded with the earlier person', async () => {
    addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    const app = await launchSync();
    // Not awaited here, as it can only end while `pass` moves the fake clock.
    const sync = app.syncBeforePersonChange();
    await pass(WHOLE_SYNC_MS);
    await sync;

    const { Persons } = await import('#platform/persons');
    await Persons.setCurrentPersonId(THEO);
    await app.start();
    await pass(WHOLE_SYNC_MS);
    expect([hasSteps('person-maya'), hasSteps(THEO)]).toEqual([true, false]);
  });

  test.each([
    ['is away', 0, () => band.leaveReach()],
    ['is silent', 3000, () => band.silence('request')],
    ['has its upload held up', 3000, () => band.silence('upload')],
  ])('waits for a band that %s no longer than %d ms', async (_, ms, prepare) => {
    prepare();
    const app = await launchSync();
    const onEnd = vi.fn<() => void>();
    void app.syncBeforePersonChange().then(onEnd);

    // With a limit of 3000 ms, nothing may have ended after 2999 ms, and the next millisecond must
    // end the wait. With 0 ms it's over at once, as there is no band to wait for.
    await pass(Math.max(ms - 1, 0));
    expect(onEnd).toHaveBeenCalledTimes(ms === 0 ? 1 : 0);
    await pass(1);
    expect(onEnd).toHaveBeenCalledOnce();
  });
});

describe('before a removal', () => {
  const leaveFor = (days: number) => {
    appState.set('background');
    clock.jump(days * 24 * HOUR_MS);
  };
  // Both are needed: an empty band alone could also mean that its data were lost on the way.
  const areRecordsStored = () =>
    band.batchCount() === 0 && simulatedHealthData.recordsOf('person-maya', 'Steps').length > 0;

  test.each([
    ['while a sync is running', 'active', 'active'],
    ['in the background', 'background', 'background'],
    ['while somebody opens the application', 'background', 'active'],
  ] as const)('a band with days to give is read to its end %s', async (_, before, meanwhile) => {
    const app = await startSync();
    await pass(WHOLE_SYNC_MS);
    leaveFor(3);
    // In the first case this return starts the application's own sync, which the one before the
    // removal has to let finish.
    appState.set(before);
    await pass(1000);
    const onEnd = vi.fn<(isDone: boolean) => void>();
    // Looks at the records at the moment when the wait ends, as the band may be removed from then
    // on. A check at the end of the test would miss an early end.
    void app.syncBeforeRemoval().then(() => onEnd(areRecordsStored()));
    await pass(1000);
    // In the third case the application's own sync now interrupts the reading, which has to be
    // repeated.
    appState.set(meanwhile);
    await pass(60_000);
    appState.set('active');
    await pass(1000);
    expect(onEnd).toHaveBeenCalledExactlyOnceWith(true);
    expect(app.toasts()).toEqual([]);
  });

  test.each([
    ['is away', 0, () => band.leaveReach()],
    ['gives no answer', 10_000, () => band.silence('request')],
    ['stops giving', 10_000, () => band.silence('read')],
    ['has its upload held up', 3500, () => band.silence('upload')],
  ])('a band that %s is waited for no longer than %d ms', async (_, ms, prepare) => {
    prepare();
    const app = await launchSync();
    const onEnd = vi.fn<() => void>();
    void app.syncBeforeRemoval().then(onEnd);
    // The extra second allows for the work before the silence begins. This checks only the upper
    // bound, so a wait that ends earlier passes too.
    await pass(ms + 1000);
    expect(onEnd).toHaveBeenCalledOnce();
  });
});

describe('who watches', () => {
  test('a wait that begins right after a message sees its sync, or gives up', async () => {
    const app = await startSync();
    await pass(WHOLE_SYNC_MS);
    app.pull();
    // Both waits begin before any time has passed since the pull, so neither may take the state
    // before it for the end of the sync.
    const waits = [100, 10_000].map((ms) => app.waitForNotSyncing(ms, 'LiveWorkout'));
    await pass(WHOLE_SYNC_MS);

    expect(await Promise.all(waits)).toEqual(['Still syncing after 100 ms', 'NotSyncing']);
    // In the order in which the waits end: the one of 100 ms gives up first and counts as 0.
    expect(metrics.values('waitForNotSyncing.LiveWorkout', 'SuccessRate')).toEqual([0, 1]);
  });

  test('the bus tells its actors of each stage, and counts them', async () => {
    const app = await launchSync();
    const signals: unknown[] = [];
    const onPropagation = vi.fn<() => Promise<void>>().mockRejectedValue(new Error('No'));
    app.registerOnDataPropagationStart(onPropagation);
    app.OrvelUiSyncEventBus.send({
      type: app.UiSyncEventBusEventReceivable.REGISTER_ACTOR,
      payload: { actorRef: { send: (signal) => signals.push(signal) } },
    });
    app.startUiSyncEventBusMetricsStateMachine();
    await app.start();
    await pass(WHOLE_SYNC_MS);
    // Compares the number and the order too, so the signals must be declared in the order of the
    // stages.
    expect(signals).toMatchObject(
      Object.keys(app.UiSyncEventBusEventSignal).map((type) => ({ type })),
    );
    expect(signals[0]).toHaveProperty('payload.syncStartReason', 'APP_FOREGROUNDED');

    simulatedPhone.bluetooth.turnOff();
    app.pull();
    await pass(WHOLE_SYNC_MS);
    expect(onPropagation).toHaveBeenCalledTimes(2);
    // The second sync has no Bluetooth: its accessory stage and the sync as a whole count as
    // failed, but the final stage succeeds, as the pages are refreshed anyway.
    expect(metrics.values('AccessorySyncStage', 'SuccessRate')).toEqual([1, 0]);
    expect(metrics.values('FinalizeStage', 'SuccessRate')).toEqual([1, 1]);
    expect(metrics.values('OverallSync', 'SuccessRate')).toEqual([1, 0]);
    // Only one of the two syncs records this metric.
    expect(metrics.values('RefreshFeatureTreatments', 'SuccessRate')).toEqual([1]);
  });
});
