// A phone that has been used with every domain: the week in figures, and then the next person.

import {
  choosePeriod,
  landingPage,
  openActivityOfToday,
  readSteps,
  seeCount,
} from './steps/activity.mts';
import { pull, seeAllSynced, walk } from './steps/band.mts';
import { chooseReportTab, openWeeklyReport } from './steps/insights.mts';
import { preferMeals } from './steps/nutrition.mts';
import { comeNext, seeHome } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import {
  listLeftovers,
  openTab,
  readStorage,
  removeBandAndSignOut,
  seeSignedOutPage,
} from './steps/session.mts';
import { askForPersonalData, openSetting, submitCode } from './steps/settings.mts';
import { openSleepOfToday } from './steps/sleep.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/**
 * Maya walks this many steps just before she signs out. Jonas's count has to stay below it, which
 * shows that her last walk isn't credited to him.
 */
const STEPS = 900;
/**
 * Used for the planned menu and for the preferences entered afterwards, so that the two agree.
 */
const MEALS = { EatingStyle: 'VEGAN', MealTypes: ['DINNER'] } as const;
const CLOSED = { paired: true, closed: true } as const;

/** A page of each domain: what it shows to Maya, and what it says to somebody without data. */
const places: [page: string, hers: RegExp | string, nothing: RegExp | string][] = [
  ['SleepLandingPage', 'Correct times', /^There is no sleep from your band/],
  ['VBCResultPageNavigationWrapper', 'Healthy', 'Take your first body scan'],
  ['BraskMainPageWrapper', 'See full results', 'No assessment yet'],
  ['VBMLandingPage', 'Most positive', 'Hear how you sound to others'],
  ['MyLabsProfilePage', 'Yoga week', 'Find a program'],
  ['FitnessHubPage', 'Workout 1', /Create my plan/i],
  ['MealPlanPage', 'Up next today', 'A menu for your week'],
  ['GroceryListPage', 'Eggs, 5', /^Your list is empty/],
  ['NocturoDeviceDetailsPage', 'Sunset light', 'No bedside device'],
  ['InsightsWeeklyReportPage', 'Keep an eye out', 'Not enough data yet'],
];

/**
 * Fills the phone and the services with data of every domain in one go, then enters the meal
 * preferences and waits for Maya's home. The texts that `places` expects of her depend on what is
 * added here.
 */
async function live(visit: Visit) {
  await visit.simulate(
    (
      {
        simulatedHealthData,
        simulatedMealPlan,
        simulatedMovement,
        simulatedPhone,
        simulatedPrograms,
        simulatedRecommendations,
        simulatedShoppingList,
      },
      meals,
    ) => {
      const maya = 'person-maya';
      const { bedside, clock, devices, notifications, permissions, storage, voice } =
        simulatedPhone;
      clock.set('2025-06-15T10:00');
      notifications.setStatus('Authorized');
      for (const group of ['camera', 'microphone', 'calendar'] as const) {
        permissions.set(group, 'granted');
      }
      devices.add();
      bedside.assistant.addAlarm('once');
      voice.enrol({ isAllDay: true });
      simulatedHealthData.addToneDay(maya, '2025-06-14');
      simulatedHealthData.addBodyScans(maya, 4);
      simulatedMovement.addAssessments(maya, 4);
      simulatedMovement.addCorrectives(maya);
      simulatedPrograms.start(maya, 'program-take-the-stairs');
      // The completed program is what puts "Yoga week" on the page in `places`.
      simulatedPrograms.addCompleted(maya, 'program-yoga-week');
      simulatedRecommendations.start(maya);
      simulatedMealPlan.plan(maya, meals);
      // Without this, a sheet would cover her scan.
      storage.set('vbcBodyFatRangesSeen', 'true');
      // "Eggs, 5" is the text that `places` looks for. "Milk" is the item that the second journey
      // ticks while the service is down.
      simulatedShoppingList.assistant.add(maya, 'Eggs, 5', 'Milk');
      // Without a start date, unlike the other uses of this call. Jonas has to come without a
      // past, or his pages wouldn't show their empty texts.
      simulatedHealthData.hideHistory('person-jonas');
    },
    MEALS,
  );
  await preferMeals(visit, MEALS);
  await seeHome(visit, 'Maya');
}

/**
 * Opens the pages one after the other and waits for Maya's text or for the empty one. A text that
 * never becomes visible fails the journey by timeout.
 */
async function lookAround(visit: Visit, whose: 'hers' | 'nothing') {
  const { app, openPage, screenshot, simulate } = visit;
  for (const [page, hers, nothing] of places) {
    await openPage(page);
    // Several elements may carry the text, also on pages that are hidden beneath. Waiting needs a
    // single element, hence the filter and the first match.
    const text = app.getByText(whose === 'hers' ? hers : nothing).filter({ visible: true });
    await text.first().waitFor();
    if (whose === 'nothing') await screenshot(page);
    await simulate(({ simulatedPhone }) => simulatedPhone.systemBack.press());
  }
}

/** The latest request to each service, so that later ones can be told apart. */
const markRequests = ({ simulate }: Visit) =>
  simulate(({ simulatedCloud }) =>
    simulatedCloud.serviceNames.map((name) =>
      JSON.stringify(simulatedCloud.service(name).requests().at(-1)),
    ),
  );

/** Requests since then that name Maya, or carry one of her tokens. */
const listMayasRequests = ({ simulate }: Visit, marks: readonly string[]) =>
  simulate(
    ({ simulatedCloud }, before) =>
      simulatedCloud.serviceNames.flatMap((name, index) => {
        const all = simulatedCloud
          .service(name)
          .requests()
          .map((request) => JSON.stringify(request));
        // With five earlier requests, the mark is found at index 4 and the slice starts at 5. A
        // service that had no request has no mark: the search for '' gives -1, the slice starts at
        // 0, and its whole list counts as new.
        return all
          .slice(all.lastIndexOf(before[index] ?? '') + 1)
          .filter((one) => /maya/i.test(one));
      }),
    marks,
  );

const listNotices = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone: { notifications } }) => [
    ...notifications.pending(),
    ...notifications.shown(),
  ]);

/** Data that exists nowhere else stays on the phone for its owner. */
const WAITS = /^(onlyCopy|outbox):.*\bperson-maya\b/;

async function comeAsJonas(visit: Visit) {
  const { app, screenshot } = visit;
  // Checked before Jonas signs in, while no notice can be his own.
  expect(await listNotices(visit)).toEqual([]);
  // The marks have to be set before the sign-in, so that its requests are examined too.
  const marks = await markRequests(visit);
  await comeNext(visit, 'Jonas');
  await seeHome(visit, 'Jonas');
  await lookAround(visit, 'nothing');
  await openTab(visit, 'Home');
  await screenshot('home of Jonas');
  // Counting doesn't wait, so it comes after home has been seen. The second text is the message
  // that Maya's request for her data leaves on home.
  expect(await app.getByText(/Maya|preparing your data/).count()).toBe(0);
  const stored = Object.entries(await readStorage(visit));
  // Key and value are searched together, because her name may be in either. Only what waits for
  // her under her own id is exempt.
  expect(stored.filter(([key, value]) => !WAITS.test(key) && /maya/i.test(key + value))).toEqual(
    [],
  );
  expect(await listMayasRequests(visit, marks)).toEqual([]);
}

/** The figure of last week in the report: 514 for "514pts". */
async function readReport({ app }: Visit, domain: 'Sleep' | 'Activity'): Promise<number> {
  const chart = app.getByTestId(`highlightVisualizationChartTestId-${domain}`);
  // The figure is on the chart's last line, and parsing stops at the unit. A line that doesn't
  // begin with a number gives NaN.
  return Number.parseInt((await chart.innerText()).split('\n').at(-1) ?? '', 10);
}

/**
 * Reads both figures from the report first, then looks for each on its domain's own page. The
 * report is about last week, so both pages are switched to weeks and moved one back.
 */
async function compareReportWithPages(visit: Visit) {
  const { app, screenshot } = visit;
  await openWeeklyReport(visit);
  const efficiency = await readReport(visit, 'Sleep');
  await screenshot('sleep in the report');
  await chooseReportTab(visit, 'activity');
  const points = await readReport(visit, 'Activity');
  await screenshot('activity in the report');
  await press(visit, 'Back');

  await openTab(visit, 'Home');
  await openActivityOfToday(visit);
  await choosePeriod(visit, 'Today', 'Week');
  await press(visit, 'Previous week');
  await seeCount(landingPage(visit), points);
  await screenshot('activity');
  await press(visit, 'Back');
  await openSleepOfToday(visit);
  await choosePeriod(visit, 'Last night', 'Week');
  await press(visit, 'Previous week');
  // For 91, this finds "91%" and "91 %", but not "191%", because of the word boundary.
  await app.getByRole('button', { name: new RegExp(`^Efficiency.*\\b${efficiency} ?%`) }).waitFor();
  await screenshot('sleep');
  await press(visit, 'Back');
}

journey('The week is reported, copied, and deleted', CLOSED, async (visit) => {
  const { app, screenshot } = visit;
  await live(visit);
  await compareReportWithPages(visit);
  await lookAround(visit, 'hers');
  await askForPersonalData(visit);
  await openTab(visit, 'Home');
  // Seen here first, so that its absence from Jonas's home means something.
  await app.getByText("We're preparing your data").waitFor();

  await openSetting(visit, 'healthData');
  await press(visit, 'Delete everything');
  // Without a code given, this takes the newest one from the inbox. The button of the same name is
  // then pressed a second time to confirm.
  await submitCode(visit);
  await screenshot('asked once more');
  await press(visit, 'Delete everything');
  await seeSignedOutPage(visit);
  await expect.poll(() => listLeftovers(visit)).toEqual([]);
  // Stricter than the leftovers above, which let some kinds of keys pass: here an entry fails as
  // soon as it mentions Maya, even one that waits for her.
  const stored = Object.entries(await readStorage(visit)).map((entry) => entry.join(': '));
  // The ids of deleted scans may stay, because the cloud may name them for a while.
  const left = stored.filter((entry) => /maya/i.test(entry) && !/:bodyScanDeletion:/.test(entry));
  expect(left).toEqual([]);
  await comeAsJonas(visit);
});

/** Begins a sync of Maya's, which is still uploading when she signs out. */
async function leaveUploadBehind(visit: Visit) {
  await openTab(visit, 'Home');
  // Earlier syncs have to be over, so that the last trace read below belongs to the new walk.
  await seeAllSynced(visit);
  await walk(visit, STEPS);
  // Silenced before the pull, so that the sync gets as far as uploading and stays there.
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.band.silence('upload'));
  await pull(visit);
  const readPhase = () =>
    visit.simulate(({ simulatedPhone }) => simulatedPhone.band.traces().at(-1)?.phase);
  await expect.poll(readPhase).toBe('uploading');
}

journey('Who signs out leaves nothing to the next person', CLOSED, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await live(visit);
  await lookAround(visit, 'hers');
  // The service has to be down before the item is ticked. That keeps the change in the outbox,
  // where the last line of this journey expects it.
  await simulate(({ simulatedCloud }) => simulatedCloud.service('shoppingList').breakOff());
  await visit.openPage('GroceryListPage');
  await app.getByRole('checkbox', { name: 'Milk' }).click();
  await press(visit, 'Back');
  await leaveUploadBehind(visit);

  // The bedside device goes first, because removing the band signs out only when it is the last
  // device.
  await openTab(visit, 'Settings');
  await press(visit, /^Orvel Solvy/);
  await press(visit, 'Remove device');
  await press(visit, 'Remove');
  await app.getByRole('button', { name: /^Orvel Solvy/ }).waitFor({ state: 'detached' });
  await removeBandAndSignOut(visit);
  await seeSignedOutPage(visit);
  await screenshot('signed out');
  await expect.poll(() => listLeftovers(visit)).toEqual([]);

  // The change that Maya made last waits for her, and isn't sent under anybody else's name.
  await simulate(({ simulatedCloud, simulatedPhone }) => {
    // Both work again before Jonas signs in. Only then could Maya's change or upload go out during
    // his session, and show up among the requests.
    simulatedCloud.service('shoppingList').recover();
    simulatedPhone.band.recover('upload');
  });
  await comeAsJonas(visit);
  expect(await readSteps(visit)).toBeLessThan(STEPS);
  expect(Object.keys(await readStorage(visit))).toContain('outbox:shoppingListChanges:person-maya');
});
