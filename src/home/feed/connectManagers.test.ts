import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { createSimulatedDomains } from '#simulator/domains';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { countCards, publishConfig } from './feed.fixtures';

const FEATURE = 'DeviceBasedHomepageExperience';

async function launchHome() {
  simulatedPhone.reset({ signedIn: true });
  const app = await launch(async () => ({
    ...(await import('#core/lifecycle')),
    ...(await import('#core/store')),
    ...(await import('#platform/authentication')),
    ...(await import('#platform/configuration')),
    ...(await import('#platform/feature-gates')),
    ...(await import('./index')),
  }));
  app.initializeStatumFromManifests({ common: app.commonManifestStore });
  app.dispatch(app.commonInit());
  app.initializeFeatureGateHandler(app.featureGateHandler);
  app.initializeLifecycleManager([]);
  app.startAppLifecycle();

  const domains = createSimulatedDomains({ count: 1, cardsEach: 1 });
  app.initializeHomePageManager(domains.manifests);
  app.initializeDomainHubManager(domains.manifests);
  app.connectManagers();

  app.noteFirstFigures();

  const collections = () =>
    [app.homePageManager, app.domainHubManager].map((one) => one.getSnapshot().collectionId);
  return { ...app, domains, collections };
}

test('the feed collects when it first shows, and the hub after it', async () => {
  const app = await launchHome();
  app.rivuzeLifecycleManager.notifyMainExperience();
  await app.refreshFeatureTreatments('all');
  expect(app.domains.withCodeLoaded()).toEqual([]);

  const { result } = renderHook(() => app.useManagerSnapshot(app.homePageManager));
  expect(app.collections()).toEqual([1, 0]);

  await waitFor(() => expect(countCards(app.domainHubManager.getLoadedSlots())).toBe(2));
  await waitFor(() => expect(countCards(result.current.shownSlots)).toBe(1));
  expect(app.domains.loads()[0]?.request.resolvedTreatmentData).toMatchObject({ [FEATURE]: 'T1' });
});

test('both collect anew when the experience turns to or from "C"', async () => {
  const app = await launchHome();
  await app.homePageManager.initialize();
  await waitFor(() => expect(app.collections()).toEqual([1, 1]));

  const seen = [];
  for (const treatment of ['T1', 'C', 'T2', 'T1', null]) {
    simulatedPhone.gates.setTreatment(FEATURE, treatment);
    await app.refreshFeatureTreatments('all');
    await waitFor(() => expect(app.homePageManager.getSnapshot().phase).toBe('collected'));
    const { resolvedTreatmentData } = app.domains.loads().at(-1)?.request ?? {};
    seen.push([...app.collections(), resolvedTreatmentData?.[FEATURE]]);
  }

  expect(seen).toEqual([
    [1, 1, undefined],
    [2, 2, 'C'],
    [3, 3, 'T2'],
    [3, 3, 'T2'],
    [3, 3, 'T2'],
  ]);
});

test('both collect anew when the main experience begins again', async () => {
  const app = await launchHome();
  await app.homePageManager.initialize();

  app.rivuzeLifecycleManager.notifyMainExperience();
  app.rivuzeLifecycleManager.notifyOobeStart();
  await waitFor(() => expect(app.collections()).toEqual([1, 1]));

  app.rivuzeLifecycleManager.notifyMainExperience();
  expect(app.collections()).toEqual([2, 2]);
});

test("a screen shows nothing of the last person's, and collects for the next", async () => {
  const app = await launchHome();
  const { result } = renderHook(() => app.useManagerSnapshot(app.homePageManager));
  await waitFor(() => expect(countCards(result.current.shownSlots)).toBe(1));

  app.domains.setTrouble('Walking', 'refuses to register');
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await act(() => app.Authentication.setCurrentPersonId('person-theo'));

  await waitFor(() =>
    expect(result.current).toMatchObject({ collectionId: 2, phase: 'collected' }),
  );
  expect(result.current.shownSlots.size).toBe(0);
  expect(app.domainHubManager.getLoadedSlots().size).toBe(0);
});

test('screens follow the remote configuration', async () => {
  const app = await launchHome();
  const { result } = renderHook(app.useRemoteConfig);

  publishConfig({ featuredContentSize: 2 });

  await waitFor(() => expect(result.current.featuredContentSize).toBe(2));
});

test("a domain's request reloads its cards on the feed and on the hub, and there no others", async () => {
  const app = await launchHome();
  await Promise.all([app.homePageManager.initialize(), app.domainHubManager.initialize()]);
  const before = app.domains.loads().length;

  app.requestFeedReload({ domain: 'Walking' });
  await waitFor(() => expect(app.domains.loads()).toHaveLength(before + 3));

  app.requestFeedReload({ domain: 'discover' });
  await waitFor(() => expect(app.domains.loads()).toHaveLength(before + 4));
});
