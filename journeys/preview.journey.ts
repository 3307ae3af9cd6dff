// The preview itself, whatever the application shows.

import type { AuthenticationModule, BuildConfigurationModule, KeyValueStoreModule } from '#native';

import { expect, journey } from './support/journey.mts';

journey('The panel acts on the phone', { onboarded: true, width: 320 }, async (visit) => {
  const { page, app, phone, panel, simulate, screenshot } = visit;
  const press = (name: string) => panel.getByRole('button', { name, exact: true }).click();
  const root = app.locator('#application > *');

  expect(await root.evaluate(() => innerWidth)).toBe(320);
  await panel.getByLabel('Screen width').selectOption('430');
  await expect.poll(() => root.evaluate(() => innerWidth)).toBe(430);

  await press('A day later');
  await panel.getByLabel('Time zone').selectOption('America/New_York');
  await phone.getByText(/^9:0\d$/).waitFor();
  expect(await root.evaluate(() => new Date().toISOString())).toMatch(/^2025-06-14T13:0/);

  // In the background the same run lives on. A restart begins another.
  await root.evaluate(() => (document.title = 'The first run'));
  await press('To background');
  await phone.getByRole('region', { name: 'Home screen' }).waitFor();
  await screenshot('in the background', { whole: true });
  await press('To foreground');
  expect(await root.evaluate(() => document.title)).toBe('The first run');
  await press('Restart');
  await expect.poll(() => root.evaluate(() => document.title)).toBe('Orvel');

  const readPhone = () =>
    simulate(({ simulatedPhone, simulatedCloud }) => ({
      account: simulatedPhone.authentication.signedInAccount()?.id,
      isOnline: simulatedPhone.network.isOnline(),
      isStorageFailing: simulatedPhone.storage.isFailing(),
      fault: simulatedCloud.service('healthData').trouble().fault?.kind,
    }));

  await panel.getByRole('switch', { name: 'Online' }).uncheck();
  await panel.getByRole('switch', { name: 'Storage fails' }).check();
  await panel.getByLabel('Health data').selectOption('Silent');
  await page.reload();
  await phone.getByRole('img', { name: 'Offline' }).waitFor();
  expect(await readPhone()).toEqual({
    account: 'maya',
    isOnline: false,
    isStorageFailing: true,
    fault: 'silence',
  });
  await screenshot('in trouble', { whole: true });

  await press('Erase everything');
  expect(await readPhone()).toEqual({ isOnline: true, isStorageFailing: false });
});

journey('The frame gets values of its own', {}, async ({ app }) => {
  const root = app.locator('#application > *');

  const seen = await root.evaluate(async () => {
    const phone = globalThis.phoneHost?.connect();
    const store: Partial<KeyValueStoreModule> | undefined = phone?.findModule('KeyValueStore');
    const account: Partial<AuthenticationModule> | undefined = phone?.findModule('Authentication');
    const failureOf = (call?: Promise<unknown>) => call?.catch((error: unknown) => error);

    const refusal = await failureOf(account?.getAccessToken?.());
    const aborted = await failureOf(
      phone?.fetch('https://a.test', { signal: AbortSignal.abort() }),
    );
    return {
      promise: store?.getAllKeys?.() instanceof Promise,
      array: (await store?.getAllKeys?.()) instanceof Array,
      response: (await phone?.fetch('https://health-data.simulated.test')) instanceof Response,
      typeError: (await failureOf(phone?.fetch('https://a.test'))) instanceof TypeError,
      code: refusal instanceof Error && 'code' in refusal && refusal.code,
      name: aborted instanceof Error && aborted.name,
    };
  });

  expect(seen).toEqual({
    promise: true,
    array: true,
    response: true,
    typeError: true,
    code: 'NOT_LOGGED_IN',
    name: 'AbortError',
  });

  // This fails when the safe-area library comes to measure in another way.
  const probe = app.locator("[style*='safe-area-inset-top']").first();
  expect(await probe.evaluate((element) => getComputedStyle(element).padding)).toBe(
    '47px 0px 34px',
  );
});

journey('A flight to Auckland', { onboarded: true, closed: true }, async ({ simulate }) => {
  const countDaysWithSteps = () =>
    simulate(async () => {
      const phone = globalThis.phoneHost?.connect();
      const account: Partial<AuthenticationModule> | undefined =
        phone?.findModule('Authentication');
      const build: Partial<BuildConfigurationModule> | undefined =
        phone?.findModule('BuildConfiguration');
      const { healthDataEndpoint = '', healthDataApiKey = '' } = build?.settings ?? {};
      const query = `{ activitySummary(input: { timeString: "2025-W24", period: Week }) {
        ... on WeeklyActivitySummary { stepsDailyBreakdown { dataPoints { value } } } } }`;

      const response = await phone?.fetch(healthDataEndpoint, {
        method: 'POST',
        headers: { 'x-api-key': healthDataApiKey, map: (await account?.getAccessToken?.()) ?? '' },
        body: JSON.stringify({ query }),
      });
      return (await response?.json())?.data.activitySummary.stepsDailyBreakdown.dataPoints.length;
    });

  expect(await countDaysWithSteps()).toBe(5);

  // There it is Saturday morning already, for the services too.
  await simulate(({ simulatedPhone }) => simulatedPhone.clock.setTimeZone('Pacific/Auckland'));
  await expect.poll(countDaysWithSteps).toBe(6);
});
