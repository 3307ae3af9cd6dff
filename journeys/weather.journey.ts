// Services that are slow, silent or out of reach may change when something shows, but never what
// shows.

import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/**
 * Home comes last, so that the pages visited after the tabs open above it.
 */
const TABS = ['Health', 'Programs', 'Live', 'Settings', 'Home'];
/**
 * These names open the pages and are also the keys of the remembered texts, next to the tabs. A
 * name that is in both lists would overwrite the tab's text.
 */
const PAGES = [
  'ActivityPage',
  'SleepLandingPage',
  'VBMLandingPage',
  'VBCResultPageNavigationWrapper',
  'BraskMainPageWrapper',
  'FitnessHubPage',
  'MealPlanPage',
  'MyLabsProfilePage',
  'InsightsWeeklyReportPage',
  'DevicePage',
  'HealthDataPage',
];

/**
 * A string changes the weather for the whole phone, and the object silences one service. simulate
 * copies the value as JSON, so it must stay plain data.
 */
type Weather = 'slow' | 'refusing' | 'offline' | { silent: string };

/** Texts that a page may lack, and why. */
const MAY_BE_MISSING = [
  // These texts only show once.
  /^Your body fat in ranges$/,
  /^Your result now shows/,
  /^Continue$/,
  // The presentation service sends these texts.
  /^What's new$/i,
  /^Recipes for each meal of the day$/,
  /^Browse recipes$/i,
  /^Last sync/i,
];
const TELLS_OF_FAILURE = /couldn't|can't|went wrong|offline/i;

const SETTLED_MS = 1200;
/**
 * With answers of six seconds, forty seconds leave room for six requests that wait for each other.
 */
const PATIENCE = { timeout: 40_000, interval: 500 };

/**
 * Sets up somebody who has worn the band for weeks, in the middle of a program, a plan and a menu.
 */
async function setUp({ app, panel, simulate }: Visit) {
  await panel.getByRole('button', { name: 'Set up, on an afternoon' }).click();
  // simulate hands over the window itself, so `services` gathers what else is on it, the other
  // simulated parts among them.
  await simulate(({ simulatedPhone, ...services }) => {
    services.simulatedPrograms.start('person-maya', 'program-take-the-stairs');
    services.simulatedPrograms.addCompleted('person-maya', 'program-yoga-week');
    services.simulatedRecommendations.start('person-maya');
    services.simulatedMealPlan.plan('person-maya', {});
    simulatedPhone.notifications.setStatus('Authorized');
    services.simulatedApplication.restart();
  });
  await app.getByRole('button', { name: /^Steps, \d/ }).waitFor();
}

/**
 * Reads the visible text as trimmed lines without empty ones, so that a different spacing doesn't
 * count as a difference: "a", "" and " b " become "a" and "b".
 */
const readLines = async ({ app }: Visit): Promise<string[]> => {
  const text = await app.locator('body').innerText();
  return text
    .split('\n')
    .map((line) => line.trim())
    .filter((line) => line !== '');
};

async function readWhenSettled(visit: Visit): Promise<string[]> {
  let lines = await readLines(visit);
  // Ends when two readings, 1.2 seconds apart, are the same. A page that is empty at the first
  // reading equals the empty `before` and is returned at once.
  for (let before: string[] = []; lines.join() !== before.join(); lines = await readLines(visit)) {
    before = lines;
    await visit.page.waitForTimeout(SETTLED_MS);
  }
  return lines;
}

/** Looks at each page in turn. */
async function visitAll(visit: Visit, look: (page: string) => Promise<void>) {
  const { app, openPage, page, simulate } = visit;
  for (const tab of TABS) {
    await app.getByRole('tab', { name: tab }).click();
    await look(tab);
  }
  for (const name of PAGES) {
    await openPage(name);
    await page.waitForTimeout(SETTLED_MS);
    await look(name);
    // Closes the page again, so that the next one opens above home and not above this one.
    await simulate(({ simulatedPhone }) => simulatedPhone.systemBack.press());
  }
}

/** The requests to the services, by the names of their steps. */
const listRequests = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) =>
    simulatedPhone.steps.list().filter((step) => step.split(' ')[0]?.includes('/')),
  );

async function changeWeather(visit: Visit, weather: Weather, requests: readonly string[]) {
  await visit.simulate(
    ({ simulatedApplication, simulatedCloud, simulatedPhone }, change) => {
      // The application is closed before anything changes, so that it makes its whole start in the
      // new weather.
      simulatedApplication.kill();
      for (const name of simulatedCloud.serviceNames) {
        const service = simulatedCloud.service(name);
        if (change.weather === 'slow') service.delay(6000);
        // The name must be one of serviceNames. Any other would silence nothing, and the journey
        // would run in good weather.
        if (typeof change.weather === 'object' && change.weather.silent === name) service.silence();
      }
      if (change.weather === 'refusing') {
        for (const request of change.requests) simulatedPhone.steps.refuse(request, 1);
      }
      if (change.weather === 'offline') simulatedPhone.network.goOffline();
      simulatedApplication.open();
    },
    { weather, requests },
  );
  await visit.app.getByRole('button', { name: /^Steps, \d/ }).waitFor();
}

for (const [name, weather] of [
  ['Each answer takes six seconds', 'slow'],
  ['Each request is refused once', 'refusing'],
  ['The phone has no network after a restart', 'offline'],
  ['The presentation service is silent', { silent: 'presentation' }],
] as const) {
  journey(`${name}, and the pages say the same`, { closed: true }, async (visit) => {
    await setUp(visit);
    const inGoodWeather = new Map<string, string[]>();
    const requests = new Set<string>();
    await visitAll(visit, async (page) => {
      inGoodWeather.set(page, await readWhenSettled(visit));
      // The set keeps a request once even if many pages make it, so changeWeather refuses each a
      // single time.
      for (const request of await listRequests(visit)) requests.add(request);
    });

    // The set becomes an array, because JSON would turn a set into an empty object on the way to
    // the page.
    await changeWeather(visit, weather, [...requests]);
    const differences: Record<string, string[]> = {};
    await visitAll(visit, async (page) => {
      const before = inGoodWeather.get(page) ?? [];
      const compare = async () => {
        const now = await readLines(visit);
        // Lines are compared whole, so a changed number counts as missing too. A line that showed
        // twice and now shows once doesn't.
        const missing = before.filter(
          (line) => !now.includes(line) && !MAY_BE_MISSING.some((may) => may.test(line)),
        );
        const failures = now.filter(
          (line) => !before.includes(line) && TELLS_OF_FAILURE.test(line),
        );
        // Without a network, a page says so once, above its content.
        return [...missing, ...failures.slice(weather === 'offline' ? 1 : 0)];
      };
      // The first visit waited for each page to settle. This one asks again until nothing differs,
      // as late content is allowed.
      await expect
        .poll(compare, PATIENCE)
        .toEqual([])
        .catch(async () => {
          // The failure is noted and not thrown, so that the remaining pages are still visited.
          // The entry fails the journey at the end even if this last comparison finds nothing,
          // because an empty list is still an entry.
          differences[page] = await compare();
          console.error(`${page}: ${differences[page].join(' | ')}`);
          await visit.screenshot(`${page} differs`);
        });
    });
    expect(differences).toEqual({});
  });
}
