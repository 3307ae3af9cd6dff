// These journeys test the preview itself, whatever the application shows.

import type { Page } from 'playwright-core';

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

  // In the background the same run stays alive. A restart begins another.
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

journey('One press shows somebody with a band, on an afternoon', {}, async (visit) => {
  const { app, panel, screenshot } = visit;
  const placesOfCards = () =>
    panel.evaluate((element) =>
      [...element.querySelectorAll('section')].map((card) => [
        card.getAttribute('aria-label'),
        card.getBoundingClientRect().x,
        card.getBoundingClientRect().y,
      ]),
    );
  await app.getByRole('button', { name: 'Sign in' }).waitFor();
  const before = await placesOfCards();

  await panel.getByRole('button', { name: 'Set up, on an afternoon' }).click();
  await app.getByRole('button', { name: /^Steps, \d/ }).waitFor();
  await app.getByText('Your daily health').waitFor();
  await screenshot('home', { whole: true });

  // A card that appears with a person doesn't move any other.
  expect(await placesOfCards()).toEqual(expect.arrayContaining(before));
});

journey('A second tab leaves the phone to the first', { closed: true }, async ({ page }) => {
  const phoneOf = (tab: Page) => tab.getByRole('region', { name: 'Phone', exact: true });
  const refusalOf = (tab: Page) => tab.getByText('This phone is open in another tab');
  const person = await page.context().browser()?.newContext();
  if (!person) throw new Error('The browser is gone.');
  const [first, second] = [await person.newPage(), await person.newPage()];
  await first.goto(page.url());
  await phoneOf(first).waitFor();
  await second.goto(page.url());
  await refusalOf(second).waitFor();

  await second.getByRole('button', { name: 'Use it here' }).click();
  await phoneOf(second).waitFor();
  await refusalOf(first).waitFor();

  await second.close();
  await phoneOf(first).waitFor();
});

journey('What cannot start says why', { closed: true }, async ({ page }) => {
  const throwInFrame = `if (window !== top) {
    Object.defineProperty(window, 'phoneHost', { set() { throw new Error('No phone today') } });
  }`;
  const failures = [
    { script: 'delete window.requestIdleCallback', reason: 'no "requestIdleCallback"' },
    { script: throwInFrame, reason: 'No phone today', inFrame: true },
    { missing: /\/start-[^/]*\.js$/, reason: /Not loaded: .*\/start-/, inFrame: true },
  ];

  for (const { script, missing, reason, inFrame } of failures) {
    const other = await page.context().browser()?.newPage();
    if (!other) throw new Error('The browser is gone.');
    if (script) await other.addInitScript(script);
    if (missing) await other.route(missing, (route) => route.fulfill({ status: 500 }));
    await other.goto(page.url());

    const frame = other.getByTitle('Application', { exact: true }).contentFrame();
    await (inFrame ? frame : other).getByRole('alert').filter({ hasText: reason }).waitFor();
    await other.close();
  }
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

  // This fails when the safe-area library changes the way it measures.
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

  // In Auckland it is already Saturday morning, for the services too.
  await simulate(({ simulatedPhone }) => simulatedPhone.clock.setTimeZone('Pacific/Auckland'));
  await expect.poll(countDaysWithSteps).toBe(6);
});
