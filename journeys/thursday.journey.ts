// What somebody says, does and eats on one day. Everything is counted once, where it belongs.

import { landingPage, openActivityOfToday, readSteps } from './steps/activity.mts';
import { pull } from './steps/band.mts';
import { scrollToCard } from './steps/feed.mts';
import { readSessions } from './steps/liveWorkout.mts';
import { leavePage, preferMeals, readMenu, readShoppingList } from './steps/nutrition.mts';
import { seeHome, seePage } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import {
  answersOf,
  beginWorkoutFilm,
  listDone,
  openProgram,
  pressInSheet,
  spend,
} from './steps/programs.mts';
import { openTab, tapLink } from './steps/session.mts';
import { tonePage } from './steps/voiceTone.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

/** How long to wait for the band and the services, on a busy machine. */
const PATIENCE = { timeout: 60_000 };
/**
 * `closed` keeps preparePhone from opening the application, so wakeUpOnThursday can still change
 * the clock, the band and the programs before the first start.
 */
const CLOSED = { paired: true, closed: true };
const PROGRAMS = { classes: 'program-yoga-week', movement: 'program-move-every-day' };
/**
 * The shopping list of one porridge. In shop a second porridge is added, which turns 1 tsp into 2
 * tsp and 150 g into 300 g.
 */
const PORRIDGE = ['Oats, 1 cup', 'Cinnamon, 1 tsp', 'Blueberries, 150 g'];

/** The morning of somebody who eats no meat and no nuts. The band listens. */
async function wakeUpOnThursday(visit: Visit) {
  // simulate sends this function to the page as text, so it can't see PROGRAMS. The ids come in as
  // the second argument instead.
  await visit.simulate(({ simulatedHealthData, simulatedPhone, simulatedPrograms }, programs) => {
    const hour = 3600;
    // The band may listen from 28,800 to 43,200 seconds after midnight, so from 8:00 to 12:00. The
    // clock is set to 10:00, and the jump of five minutes in talk stays inside this window.
    const morning = {
      startTimeFromMidnightSecsLocal: 8 * hour,
      endTimeFromMidnightSecsLocal: 12 * hour,
    };
    // preparePhone left the clock on Friday, June 13. It goes back to Thursday first, so that the
    // pairing, the enrolment and the start of the programs follow on the journey's own day.
    simulatedPhone.clock.set('2025-06-12T10:00');
    simulatedPhone.band.pair();
    simulatedPhone.voice.enrol({ windows: [morning] });
    simulatedHealthData.hideHistory('person-maya', { from: '2025-06-12' });
    for (const id of Object.values(programs)) simulatedPrograms.start('person-maya', id);
  }, PROGRAMS);
  await preferMeals(visit, {
    EatingStyle: 'VEGETARIAN',
    DietaryConsiderations: ['NUT_FREE'],
    MealTypes: ['LUNCH', 'DINNER'],
  });
  await seeHome(visit);
}

async function talk(visit: Visit) {
  const { app, screenshot, simulate } = visit;
  await readSteps(visit);
  await simulate(({ simulatedPhone: { band, clock } }) => {
    // Two of the three moods are happy and one is angry, so the shares must be 2/3 = 67 % and 1/3
    // = 33 %.
    band.hear({ minutes: 5, moods: ['happy', 'angry', 'happy'] });
    clock.jump(5 * 60_000);
  });
  await pull(visit);
  await app.getByRole('img', { name: 'Happy 67 %, Angry 33 %' }).waitFor(PATIENCE);
  await screenshot('how she sounded');

  await openTab(visit, 'Health');
  const card = app.getByTestId('hub_tone_card_with_accessory');
  await card.getByText('67 %').waitFor();
  await card.getByRole('button').first().click();
  await tonePage(visit).getByText('67 %').waitFor();
  await tonePage(visit).getByText('33 %').waitFor();
  // count() doesn't wait. Both percentages were awaited above, so the page has its content by now
  // and the missing question means something.
  expect(await app.getByText('When may your band listen?').count()).toBe(0);
  await screenshot('its page');
  await press(visit, 'Back');
}

const finishFilm = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.video.finish());

/** Takes a class of the one program, and another workout that the other program measures. */
async function train(visit: Visit) {
  const { app, screenshot } = visit;
  await openProgram(visit, PROGRAMS.classes);
  await app.getByRole('button', { name: 'Play' }).first().click();
  await finishFilm(visit);
  // The answers may change some time after the film has ended, hence the poll. The first class
  // counts as followed, while the second must still be without data.
  await expect.poll(() => answersOf(visit, PROGRAMS.classes)).toEqual(['ADHERED', 'NO_DATA']);
  await screenshot('the class of the program');
  await press(visit, 'Back');

  await openTab(visit, 'Programs');
  await press(visit, /^Morning flow/);
  await beginWorkoutFilm(visit);
  // The rest of the day is checked against these ten minutes: the other program must show 10m, and
  // meditate expects ten minutes of yoga. If the class above added its time too, those checks
  // would fail.
  await spend(visit, 10);
  await app.getByText('Great work, Maya!').waitFor();
  await pressInSheet(visit, 'Done');
  await app.getByTestId('isNew-tag').getByText('Completed').waitFor();
  // The minutes already show without another sync.
  await openProgram(visit, PROGRAMS.movement);
  await app.getByText(/^10m/).waitFor();
  await screenshot('the program that measures');
  // Two pages are open, the workout and the program above it. Both are left, because openSubject
  // looks for the browse page next.
  await press(visit, 'Back');
  await press(visit, 'Back');
}

/** Opens a subject of the programs. The list of subjects scrolls away with the header. */
async function openSubject({ app }: Visit, name: string) {
  const page = app.getByTestId('browse-page').getByTestId('page-scroll-view');
  await page.evaluate((element) => element.scrollTo(0, 0));
  await app.getByRole('tab', { name }).click();
}

async function meditate(visit: Visit) {
  const { app, screenshot } = visit;
  await openSubject(visit, 'Mindfulness');
  await press(visit, /^A moment of calm/);
  await app.getByTestId('duration').getByText('10 min').waitFor();
  await press(visit, 'Play');
  await spend(visit, 10, 60);
  await finishFilm(visit);
  await pressInSheet(visit, 'Done');
  // The meditation is the later of the two and stands first. The comparison is exact, so neither
  // the class from the program nor a second entry for the flow may appear.
  await expect
    .poll(() => listDone(visit))
    .toEqual(['mind-a-moment-of-calm', 'workout-morning-flow-beginner']);

  await openTab(visit, 'Home');
  await openActivityOfToday(visit);
  await landingPage(visit)
    .getByRole('button', { name: /^Yoga, 10 minutes/ })
    .waitFor();
  await screenshot('the day in activity');
  // Ten minutes of meditation have passed as well, but the sessions must hold the yoga alone, and
  // once.
  expect(await readSessions(visit)).toEqual([{ type: 'Yoga', minutes: 10, pauses: 0 }]);
  await press(visit, 'Back');

  const card = app.getByTestId('home-page').getByText('Morning yoga');
  await scrollToCard(visit, card);
  await card.scrollIntoViewIfNeeded();
  await screenshot('its card');
}

async function planBreakfast(visit: Visit) {
  const { app, screenshot } = visit;
  // A locator is looked up anew at each use, so this one can be made before any sheet is open.
  const sheet = app.getByRole('dialog');
  await app.getByTestId('home-tab-bar').getByRole('tab', { name: 'Programs' }).click();
  await openSubject(visit, 'Nutrition');
  await press(visit, /^Berry porridge/);
  await press(visit, 'Add to menu');
  await sheet.getByLabel('Friday, June 13').click();
  await sheet.getByRole('checkbox', { name: 'Breakfast' }).click();
  // The page and the sheet both have an "Add to menu". The one on the page opened the sheet, so
  // this one has to be sought inside it.
  await pressInSheet(visit, 'Add to menu');
  await expect.poll(() => readMenu(visit)).toEqual(['2025-06-13 BREAKFAST']);
  await press(visit, 'Add to shopping list');
  await expect.poll(() => readShoppingList(visit)).toEqual(PORRIDGE);
  await screenshot('the recipe');
}

/** Plans a meal from a popular category, with interruptions. */
async function planNextTuesday(visit: Visit) {
  const { app, screenshot } = visit;
  const sheet = app.getByRole('dialog');
  await openTab(visit, 'Health');
  await press(visit, 'Nutrition');
  await app.getByRole('heading', { name: 'Friday', exact: true }).waitFor();
  await app.getByText('Berry porridge').first().waitFor();
  await screenshot('the menu');
  await press(visit, 'Go to next week');
  // The Tuesday of next week is June 17. The sheet names its week by the Monday, June 16, and the
  // menu must later hold 2025-06-17.
  await press(visit, 'Add a meal on Tuesday');
  await press(visit, 'Quick & easy');
  await app.getByText('14 recipes').waitFor();
  await press(visit, /^Berry porridge/);
  await sheet.getByText('WEEK OF Jun 16').waitFor();

  await tapLink(visit, 'orvel://main/settings');
  await seePage(visit, 'Settings');
  // The link came while the sheet was open, and Settings must not show it. Back on the Health tab
  // the sheet is expected again with its day kept, so just the meal is left to tick.
  await sheet.waitFor({ state: 'detached' });
  await screenshot('a link');
  await openTab(visit, 'Health');
  await sheet.getByRole('checkbox', { name: 'Breakfast' }).click();
  await pressInSheet(visit, 'Add to menu');
  // Friday's breakfast is still in the menu, so this looks for one entry and not for the whole
  // list.
  await expect.poll(() => readMenu(visit)).toContain('2025-06-17 BREAKFAST');
  await screenshot('another porridge');
  // The category and the recipe were opened above the menu. Both are left, because shop goes on
  // with the menu's own buttons.
  await leavePage(visit);
  await leavePage(visit);
}

async function shop(visit: Visit) {
  const { app, screenshot } = visit;
  await press(visit, 'Shopping list');
  await app.getByRole('checkbox', { name: 'Oats, 1 cup' }).click();
  await expect.poll(() => readShoppingList(visit)).toContain('(Oats, 1 cup)');
  await press(visit, 'Back');
  // Items that aren't ticked grow: 1 + 1 = 2 tsp and 150 + 150 = 300 g. The oats are ticked, so
  // the new cup gets a line of its own and doesn't make the old one 2 cups.
  await press(visit, 'Add all to shopping list');
  await expect
    .poll(() => readShoppingList(visit))
    .toEqual(['(Oats, 1 cup)', 'Cinnamon, 2 tsp', 'Blueberries, 300 g', 'Oats, 1 cup']);
  await press(visit, 'Shopping list');
  await app.getByText('Blueberries, 300 g').waitFor();
  await screenshot('the shopping list');
}

// The steps share one phone and can't change places: meditate expects the workout from train, and
// shop adds to the list that planBreakfast began.
journey('What is said, done and eaten counts once', CLOSED, async (visit) => {
  await wakeUpOnThursday(visit);
  await talk(visit);
  await train(visit);
  await meditate(visit);
  await planBreakfast(visit);
  await planNextTuesday(visit);
  await shop(visit);
});
