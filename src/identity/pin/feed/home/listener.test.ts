import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import { gatesOf } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const { personAuthentication: pool, log } = simulatedPhone;

async function loadCards() {
  const app = await launch(async () => ({
    ...(await import('#platform/configuration')),
    ...(await import('#platform/feature-gates')),
    ...(await import('../../manifest')),
  }));
  app.initializeFeatureGateHandler(app.featureGateHandler);
  const listener = app.rivuzeIdentityManifest.homePageUpdateListener;
  const request = {
    origin: 'initialize',
    requestId: 1,
    cacheTimeoutMs: 0,
    aboveTheFoldTimeoutMs: 0,
    belowTheFoldTimeoutMs: 0,
    requestStartDateTime: DateTime.now(),
    requestEndDateTime: DateTime.now(),
  };

  const [card] = (await listener.registerPresentableData(request).next()).value ?? [];
  return card && (await listener.loadPresentableData(request, card).next()).value;
}

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test.each([
  ['T1', 'verified', true],
  ['T1', 'opted out', true],
  ['T1', 'PIN', false],
  ['T1', 'PIN opted out', false],
  ['C', 'verified', false],
] as const)('treatment %s, standing "%s": the card shows: %s', async (gate, standing, showCard) => {
  gatesOf().setTreatment('PCAPinMigrationPhase1', gate);
  pool.setStanding('person-maya', standing);

  expect(await loadCards()).toMatchObject([{ key: 'pinSetupFeedCard', data: { showCard } }]);
});

test('a question that fails leaves the card as it is, and is logged', async () => {
  gatesOf().setTreatment('PCAPinMigrationPhase1', 'T1');
  pool.failNext('getPcaVerificationType', 'NETWORK_ERROR');

  await expect(loadCards()).rejects.toThrow('NETWORK_ERROR');
  expect(log.messages({ tag: 'PinSetupFeedCardLogs', level: 'error' })).toHaveLength(1);
});
