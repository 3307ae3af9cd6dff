import { openWeeklyReport } from './steps/insights.mts';
import { restart } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { tapLink } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const LINK = 'https://links.simulated.test/deeplink/v1/discover/workouts?level=beginner';

const browsePage = ({ app }: Visit) => app.getByTestId('browse-page');
const openDomain = (visit: Visit, name: string) =>
  browsePage(visit).getByRole('tab', { name, exact: true }).click();
const chooseContent = (visit: Visit, name: string) =>
  browsePage(visit).getByTestId('domain-content-type-toggle').filter({ hasText: name }).click();
const seeFilters = (visit: Visit, text: string) =>
  browsePage(visit).getByTestId('filter-bar-button').getByText(text, { exact: true }).waitFor();

/** Checks which domain is open, and which of its parts. */
async function seePlace(visit: Visit, ...names: string[]) {
  const selected = browsePage(visit).getByRole('tab', { selected: true });
  await expect.poll(() => selected.allInnerTexts()).toEqual(names);
}

/** The cards that are drawn at present, from the top. */
const drawnCards = (visit: Visit) =>
  browsePage(visit)
    .getByRole('button', { name: / (workout|program|recipe|session)$/ })
    .evaluateAll((cards) =>
      cards
        .map((card) => ({
          name: card.getAttribute('aria-label') ?? '',
          top: card.getBoundingClientRect().top,
        }))
        .toSorted((one, other) => one.top - other.top)
        .map(({ name }) => name),
    );

const seeFirstCards = (visit: Visit, names: readonly string[]) =>
  expect.poll(async () => (await drawnCards(visit)).slice(0, 3)).toEqual(names.slice(0, 3));

const pagesAskedFor = ({ simulate }: Visit, pageId: string) =>
  simulate(
    ({ simulatedCloud }, page) =>
      simulatedCloud
        .service('programCatalog')
        .requests()
        .filter(({ url }) => url.includes(`pageId=${page}&`)).length,
    pageId,
  );

async function scrollDown(visit: Visit, pageCount: number): Promise<string[]> {
  const list = browsePage(visit).getByTestId('page-scroll-view');
  const seen: string[] = [];
  await expect
    .poll(
      async () => {
        const drawn = await drawnCards(visit);
        expect(new Set(drawn).size).toBe(drawn.length);
        seen.push(...drawn.filter((name) => !seen.includes(name)));
        await list.evaluate((view) => (view.scrollTop += 500));
        return pagesAskedFor(visit, 'browseWorkouts');
      },
      { interval: 100, timeout: 60_000 },
    )
    .toBeGreaterThanOrEqual(pageCount);
  return seen;
}

/** Leaves the application, which then stores what it has loaded. */
async function leaveApplication({ simulate }: Visit) {
  await simulate(({ simulatedApplication }) => simulatedApplication.leave());
  const readStoredKeys = () =>
    simulate(({ simulatedPhone }) => Object.keys(simulatedPhone.storage.entries()).join());
  await expect.poll(readStoredKeys).toContain('browseWorkouts');
}

const openPrograms = ({ app }: Visit) =>
  app.getByTestId('home-tab-bar').getByRole('tab', { name: 'Programs' }).click();

journey('People browse and filter, also without a network', { onboarded: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await openPrograms(visit);
  await app.getByText('Start small').waitFor();
  await screenshot('featured');

  await openDomain(visit, 'Fitness');
  await seePlace(visit, 'Fitness', 'Sessions');
  const seen = await scrollDown(visit, 4);
  expect(seen.length).toBeGreaterThan(40);
  await screenshot('three pages down');

  await openPrograms(visit);
  await press(visit, 'Filter');
  await press(visit, 'Yoga');
  await press(visit, 'Beginner');
  await screenshot('two filters');
  await press(visit, 'See 4 results');
  await seeFilters(visit, '2 filters');
  await expect.poll(() => drawnCards(visit)).toHaveLength(4);
  await screenshot('filtered');

  await chooseContent(visit, 'Programs');
  await seeFilters(visit, 'Filter');
  await expect.poll(() => drawnCards(visit)).toContainEqual(expect.stringMatching(/ program$/));
  const programs = await drawnCards(visit);
  await screenshot('programs');

  await leaveApplication(visit);
  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
  await restart(visit);
  await openPrograms(visit);
  await app.getByText('Start small').waitFor();
  await openDomain(visit, 'Fitness');
  await seeFirstCards(visit, seen);
  await chooseContent(visit, 'Programs');
  await seeFirstCards(visit, programs);
  await screenshot('without a network');

  await press(visit, 'Filter');
  await press(visit, 'More energy');
  await app.getByText(/^You're offline\./).waitFor();
  await screenshot('new filters without a network');
  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOnline());
  await press(visit, /^See \d+ results?$/);
  await seeFilters(visit, '1 filter');
  await expect.poll(() => drawnCards(visit)).toContainEqual(expect.stringMatching(/ program$/));
});

journey(
  'Links and buttons lead to their domain, each time',
  { onboarded: true, closed: true },
  async (visit) => {
    const { app, screenshot } = visit;
    await tapLink(visit, LINK);
    await seePlace(visit, 'Fitness', 'Sessions');
    await seeFilters(visit, '1 filter');
    await screenshot('a link');

    await openDomain(visit, 'Tone');
    await seeFilters(visit, 'Filter');
    await tapLink(visit, LINK);
    await seePlace(visit, 'Fitness', 'Sessions');
    await seeFilters(visit, '1 filter');

    for (const _ of ['first', 'second']) {
      await visit.openPage('SleepLandingPage');
      await app.getByText('Explore programs').click();
      await seePlace(visit, 'Sleep', 'Programs');
      await openDomain(visit, 'Featured');
    }
    await screenshot('from sleep');

    await openWeeklyReport(visit);
    await app.getByText('See videos for better sleep').click();
    await seePlace(visit, 'Sleep', 'Sessions');
    await screenshot('from insights');
  },
);
