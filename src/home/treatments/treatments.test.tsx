/*
 * Runs the treatments against a simulated phone: which id a build asks, how unknown or failed
 * answers become control, and what storage, a screen and the next person then have. Each test
 * starts with launchTreatments, which prepares storage and programs before it loads the app's
 * modules and restores what is stored. Tests that need a request to be under way hold it with
 * steps.stopBefore, and look at the state in between.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const { experiments, gates, storage, steps, metrics } = simulatedPhone;

const PINNED_KEY = 'PinnedMetricCardConfigCohortixKey';
/**
 * Must equal the nonProductionId in cohortixInfos, as answers are set and requests are held by
 * this id.
 */
const PINNED_ID = 'RIVUZE_APP_HOMEPAGE_385814';

async function launchTreatments({ isTester = true, onSamePhone = false, stored = '' } = {}) {
  // Skipped for a second start on the same phone, so that storage still has what the first start
  // wrote.
  if (!onSamePhone) simulatedPhone.reset({ signedIn: true });
  // Stored before the launch, as the keeper reads its storage key once for each person.
  if (stored) storage.set('homepage_cohortix_treatments', stored);
  // Alpha is one of the two programs that askForTesters accepts.
  gates.grant({ programs: isTester ? ['Alpha'] : [] });
  const app = await launch(async () => ({
    ...(await import('#core/store')),
    ...(await import('#platform/authentication')),
    ...(await import('#platform/configuration')),
    ...(await import('#platform/feature-gates')),
    ...(await import('./index')),
  }));
  app.initializeStatumFromManifests({ common: app.commonManifestStore });
  app.dispatch(app.commonInit());
  app.initializeFeatureGateHandler(app.featureGateHandler);
  // Awaited before a screen renders, so that its first frame already has the stored treatments.
  await app.cohortixProvider.initialize();
  // A screen asks again when the account's programs change, as they do with the first answer.
  await app.isForAlphaUsers();
  return app;
}

function showPinned(app: Awaited<ReturnType<typeof launchTreatments>>) {
  // The hook reads a context, so it needs the provider around it. Its result is undefined until
  // the key has an entry.
  return renderHook(() => app.useCohortixTreatmentEnrolled(PINNED_KEY, 'T1'), {
    wrapper: app.CohortixConfigProvider,
  }).result;
}

// In the store, the standard experiment asks its productionId and the launch experiment its
// storeId, for everybody. In beta both ask their nonProductionId, and only for a tester.
test.each([
  ['store', false, ['production', 'store']],
  ['beta', true, ['standard trial', 'launch trial']],
  ['beta', false, []],
] as const)('%s build, tester %s: asks for %j', async (build, isTester, ids) => {
  const app = await launchTreatments({ isTester });
  simulatedPhone.build.setType(build);
  for (const id of ids) experiments.setTreatment(id, 'T2');
  const infos = [
    app.StandardCohortixInfoFactory.buildInfo({
      key: 'Standard',
      productionId: 'production',
      nonProductionId: 'standard trial',
    }),
    app.LaunchCohortixInfoFactory.buildInfo({
      key: 'Launch',
      nonProductionId: 'launch trial',
      releaseId: 'release',
      storeId: 'store',
    }),
    app.StandardCohortixInfoFactory.buildInfo({ key: 'No', productionId: '', nonProductionId: '' }),
  ];

  const treatments = [];
  // Asked one after another, so that the triggers have the order of the infos and can be compared
  // with ids.
  for (const info of infos) treatments.push(await info.treatmentRetriever());

  expect(experiments.triggers()).toEqual(ids);
  // The third info has empty ids, so it gives 'C' in each case and adds no trigger.
  expect(treatments).toEqual(ids.length > 0 ? ['T2', 'T2', 'C'] : ['C', 'C', 'C']);
});

test('an arm that the home page does not know counts as control, in the event too', async () => {
  const { CohortixTreatmentRetriever: retriever } = await launchTreatments();
  experiments.setTreatment('trial', 'T3');

  expect(await retriever.getTreatmentAndEmitCohortixSessionEvent('trial')).toBe('C');
  // The event isn't awaited by the retriever, so it may come after the treatment is returned.
  await waitFor(() =>
    expect(simulatedPhone.analytics.events('cohortix_session')).toMatchObject([
      { attributes: { cohortixId: 'trial', cohortixTreatment: 'C' } },
    ]),
  );
});

test("a screen has the last run's treatment, then the new one; a failure gives control", async () => {
  const app = await launchTreatments({ stored: `[["${PINNED_KEY}",{"treatment":"T1"}]]` });
  // Holds the request, so that the stored 'T1' can be seen before an answer replaces it.
  const asking = steps.stopBefore(PINNED_ID);

  const isEnrolled = showPinned(app);
  expect(isEnrolled.current).toBe(true);

  await asking.reached;
  asking.fail();
  // The failed request sets the default 'C', which isn't the 'T1' that the hook compares with.
  await waitFor(() => expect(isEnrolled.current).toBe(false));
  await waitFor(() =>
    expect(storage.get(app.COHORTIX_TREATMENT_CACHE_KEY)).toContain(
      `["${PINNED_KEY}",{"treatment":"C"}]`,
    ),
  );
  // The request fails before the event is reached, and a default treatment sends none.
  expect(simulatedPhone.analytics.events('cohortix_session')).toEqual([]);
});

test('stored nonsense counts as a failed read, and is replaced', async () => {
  const app = await launchTreatments({ stored: '{"no":"pairs"}' });
  experiments.setTreatment(PINNED_ID, 'T1');

  const isEnrolled = showPinned(app);

  await waitFor(() => expect(isEnrolled.current).toBe(true));
  // One 0 for each storage key: the nonsense under the screens' key, and nothing stored under the
  // domain's.
  expect(metrics.values('ReadHomepageDomainCohortixsFromCache', 'Success')).toEqual([0, 0]);
});

test("the next person has none of the last one's treatments", async () => {
  const app = await launchTreatments();
  experiments.setTreatment(PINNED_ID, 'T1');
  const isEnrolled = showPinned(app);
  // Mounting the provider updates only the screens' treatments. This call writes the domain's,
  // which are an empty list.
  await app.cohortixProvider.updateCohortixs();
  await waitFor(() => expect(storage.get(app.COHORTIX_TREATMENT_CACHE_KEY)).toContain('T1'));
  expect(storage.get('homepage_domain_cohortixs')).toBe('[]');

  // Holds the next person's request, so that the state after the removal and before the new answer
  // can be checked.
  const asking = steps.stopBefore(PINNED_ID);
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await act(() => app.Authentication.setCurrentPersonId('person-theo'));
  await act(() => asking.reached);

  // Undefined, not false: the entry is gone, and no default has taken its place yet.
  expect(isEnrolled.current).toBeUndefined();
  expect(storage.get(app.COHORTIX_TREATMENT_CACHE_KEY)).toBeNull();
  expect(storage.get('homepage_domain_cohortixs')).toBeNull();
});

test.each([
  ['debug', true],
  ['store', false],
] as const)('%s build with "T1": the plan content shows: %s', async (build, shows) => {
  const app = await launchTreatments();
  simulatedPhone.build.setType(build);
  // Both ids answer 'T1', so the treatment alone doesn't decide: featureIsReadyForStore is false.
  for (const id of ['QWV_ALPHA_578479', 'QWV_STORE_578504']) experiments.setTreatment(id, 'T1');

  expect(await app.isPinnedFitnessContentCohortixEnabled()).toBe(shows);
});

test('the plan content stands from the first frame on as it was last, and follows a programme', async () => {
  const showPlan = (app: Awaited<ReturnType<typeof launchTreatments>>) =>
    renderHook(app.useIsPinnedFitnessContentCohortixEnabled, {
      wrapper: app.CohortixConfigProvider,
    }).result;
  const first = await launchTreatments();
  simulatedPhone.build.setType('beta');
  first.initFeatureUpdated();
  experiments.setTreatment('QWV_ALPHA_578479', 'T1');
  const isShown = showPlan(first);
  await waitFor(() => expect(isShown.current).toBe(true));
  // The second start reads this entry, so it must be written before that start begins.
  await waitFor(() =>
    expect(storage.get(first.COHORTIX_TREATMENT_CACHE_KEY)).toContain('PinnedFitnessContent'),
  );

  const app = await launchTreatments({ onSamePhone: true });
  app.initFeatureUpdated();
  const isStillShown = showPlan(app);
  // Checked without waitFor, as the first render must already have the stored treatment.
  expect(isStillShown.current).toBe(true);

  // The provider hears of the change through accessChanges and asks again. Only the Alpha id was
  // given 'T1'.
  gates.grant({ programs: ['InternalBeta'] });
  await waitFor(() => expect(isStillShown.current).toBe(false));
});
