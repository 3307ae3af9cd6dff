/*
 * Kills the application at each step of requesting, updating and completing, then repeats the
 * whole flow and checks that one ready request remains.
 */
import { expect, test } from 'vitest';

import { simulatedDataDelivery } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';

test('wherever the application is killed, asking again ends with one request and its news', async () => {
  const load = async () => ({
    ...(await import('./dsarBannerStatus')),
    ...(await import('./ensureDataDownloadRequested')),
  });
  async function askAndComplete(app: Awaited<ReturnType<typeof load>>) {
    await app.ensureDataDownloadRequested();
    await app.dsarBannerStatus.updateDsarBannerStatus();
    simulatedDataDelivery.complete();
    await app.dsarBannerStatus.updateDsarBannerStatus();
  }

  await killAtEveryStep({
    prepare: () => simulatedPhone.reset({ signedIn: true }),
    start: () => launch(load),
    run: askAndComplete,
    async check(app) {
      // If the request was sent before the kill, the status check finds it and no second one is
      // made, so the id is still request-1.
      await askAndComplete(app);

      expect(await app.readDsarNews()).toEqual({ stage: 'ready', requestId: 'request-1' });
      expect(JSON.stringify(simulatedPhone.storage.entries())).toContain('2025-06-13');
    },
  });
});
