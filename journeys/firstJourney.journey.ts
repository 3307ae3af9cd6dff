// One phone, one new account, one band: what each domain leaves behind is what the next one finds.

import type { Locator } from 'playwright-core';

import * as activity from './steps/activity.mts';
import { bringBandBack, holdSync, letSyncGoOn, pull, takeBandAway, walk } from './steps/band.mts';
import { scrollFeedTo, scrollToCard } from './steps/feed.mts';
import * as onboarding from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import * as session from './steps/session.mts';
import * as settings from './steps/settings.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const { picker, restart, restartOn, seeHome, seePage, titles } = onboarding;
const { hubCard, stepsTile } = activity;

/**
 * The value of both is the sum of the two walks, 2400 + 700. All are full hundreds, which seeCount
 * relies on.
 */
const STEPS = { walk: 2400, errand: 700, both: 3100 };
const SYNC_PATIENCE = { timeout: 60_000 };

/** Sees the walks. Whoever wears the band takes fewer than a hundred steps of their own meanwhile. */
function seeCount(place: Locator, count: number) {
  // Dropping the last two digits leaves room for the wearer's own steps: 2400 becomes "2,4" and
  // matches from 2,400 to 2,499. For 0 nothing is left, and any number from 0 to 99 matches.
  const hundreds = count.toLocaleString('en-US').slice(0, -2);
  return place.getByText(new RegExp(`^${hundreds}\\d{1,2}$`)).waitFor();
}

const readPersonId = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.authentication.currentPersonId() ?? '');

const seeBattery = ({ app }: Visit, level: number) =>
  app
    .getByRole('button', { name: 'My devices' })
    .getByRole('img', { name: `Battery ${level}%` })
    .waitFor();

/** Waits until the band isn't syncing, because a refresh during a sync starts no other. */
async function waitForQuietBand(visit: Visit) {
  // Without any trace the phase is undefined, so this also waits for a first sync to begin and
  // end.
  const readPhase = () =>
    visit.simulate(({ simulatedPhone }) => simulatedPhone.band.traces().at(-1)?.phase);
  await expect.poll(readPhase, SYNC_PATIENCE).toBe('ended');
  // The trace can end before the tile has its new figures, so the tile must have stopped being
  // busy too. A missing attribute counts as not busy.
  await expect
    .poll(() => stepsTile(visit).getAttribute('aria-busy'), SYNC_PATIENCE)
    .not.toBe('true');
}

async function startAndSignIn(visit: Visit) {
  const { app, phone, simulate, screenshot } = visit;
  await simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedPhone.band.setFirmware(100);
    // This holds the splash page, which would be gone before anybody has seen it.
    simulatedPhone.steps.silence('Authentication.isLoggedIn');
    simulatedApplication.open();
  });
  await app.getByTestId('splash-page').waitFor();
  await screenshot('splash');
  // The answer is given back before the restart, so that the new run gets past the splash page.
  await simulate(({ simulatedPhone }) => simulatedPhone.steps.recover('Authentication.isLoggedIn'));
  await restart(visit);
  await session.seeLaunchPage(visit);
  await screenshot('launch');

  // Two attempts fail first, one cancelled on the phone's page and one without a network. The
  // launch page must offer "Sign in" again after both, or the real attempt at the end couldn't
  // start.
  await press(visit, 'Sign in');
  await phone.getByRole('button', { name: 'Cancel' }).click();
  await session.setOnline(visit, false);
  await press(visit, 'Sign in');
  await app.getByText(/^You're offline/i).waitFor();
  await screenshot('no network');
  await session.setOnline(visit, true);
  await onboarding.signIn(visit, 'Noor');
}

/** Goes from a pairing that has begun to home. */
async function setUp(visit: Visit) {
  const { screenshot } = visit;
  await onboarding.enterName(visit, 'Noor');
  await onboarding.readPrimer(visit);
  await onboarding.enterBirthday(visit);
  await onboarding.enterHeight(visit, '5 ft 10 in');
  // The restart comes between two answers. It must resume at the weight, which shows that the
  // pages before it were kept and aren't asked again.
  await restartOn(visit, titles.weight);
  await screenshot('profile, resumed');
  await onboarding.enterWeight(visit);
  await onboarding.enterSex(visit);
  await onboarding.enterContact(visit);
  await onboarding.enterCode(visit);
  await onboarding.acceptDisclaimer(visit);
  await restartOn(visit, titles.device);
  await screenshot('device choice, resumed');

  await onboarding.chooseBand(visit);
  // The sync is held while the tutorial is read, so that the page about the update stays long
  // enough to be seen.
  await holdSync(visit, ['InProgress', 5], onboarding.readTutorial);
  await seePage(visit, titles.update);
  await screenshot('firmware update');
  // The band must be let go before wearBand, since the held sync would otherwise block the rest of
  // set-up.
  await letSyncGoOn(visit);
  await onboarding.wearBand(visit);
}

async function readTheFeed(visit: Visit) {
  const { app, screenshot } = visit;
  await seeHome(visit, 'Noor');
  await seeBattery(visit, 80);
  // A pull during the first sync would start no other, and the walk further down would be missed.
  await waitForQuietBand(visit);
  await seeCount(stepsTile(visit), 0);
  await screenshot('first home');

  // The introduction only shows until the first points.
  await activity.readActivityIntroduction(visit);
  await press(visit, 'Back');
  await session.openTab(visit, 'Home');

  await walk(visit, STEPS.walk);
  await pull(visit);
  // The same walk is looked for in three places: on this tile, on the card in the Health tab and
  // in the row of the activity page. They must agree within the hundred that seeCount allows.
  await seeCount(stepsTile(visit), STEPS.walk);
  await screenshot('steps on the tile');
  await scrollToCard(visit, app.getByText('New for you'));
  await scrollToCard(visit, app.getByText('How Activity Works').first());
  await scrollFeedTo(visit, 450);
  await screenshot('cards');
  await scrollFeedTo(visit, 0);

  await session.openTab(visit, 'Health');
  await seeCount(hubCard(visit), STEPS.walk);
  await screenshot('steps on the card');
  await session.openTab(visit, 'Home');
  await activity.openActivityOfToday(visit);
  await seeCount(activity.figureRow(visit, 'Steps'), STEPS.walk);
  await screenshot('steps on the page');
  await press(visit, 'Back');
}

async function loseTheConnection(visit: Visit) {
  const { app, simulate, screenshot } = visit;
  // Any earlier sync must be over before the errand, so that the one held below is the one that
  // carries these steps.
  await waitForQuietBand(visit);
  await walk(visit, STEPS.errand);
  await holdSync(visit, ['read', 2]);
  // The band leaves in the middle of reading its data. Only then does the sync go on, so that it
  // breaks off with part of the records already read.
  await takeBandAway(visit);
  await letSyncGoOn(visit);
  await waitForQuietBand(visit);
  await screenshot('connection dropped');

  // Nobody refreshes the page: the band's return is enough, and it brings each record once.
  await bringBandBack(visit);
  // This tells a loss from a repetition: without the errand the tile would show about 2,400, and
  // with the errand counted twice about 3,800.
  await seeCount(stepsTile(visit), STEPS.both);
  await simulate(({ simulatedPhone }) => simulatedPhone.band.setBattery(8));
  await seeBattery(visit, 8);
  await screenshot('back, with a low battery');

  await simulate(({ simulatedPhone }) => simulatedPhone.band.turnUnhealthy('BondLost'));
  await seePage(visit, "Your band can't connect");
  await screenshot('unhealthy session');
  // Closing the page doesn't solve the problem, so the banner has to remain as the way to pair
  // again.
  await press(visit, 'Close');
  const banner = app.getByRole('button', { name: 'Problem with bluetooth connection' });
  await banner.waitFor();
  await screenshot('its banner');
  await banner.click();
  await press(visit, 'Pair again');
  await press(visit, 'Start pairing');
  await onboarding.chooseBand(visit);
  await onboarding.wearBand(visit);
  await seeBattery(visit, 8);
  // Pairing again must neither lose the earlier steps nor bring them a second time, so the figure
  // stays at 3,100 and a few.
  await seeCount(stepsTile(visit), STEPS.both);
  // The battery and the steps have been seen by now, so home is up to date and the absence of both
  // messages means something.
  expect(await banner.or(app.getByTestId('band-message')).count()).toBe(0);
  await screenshot('paired again');
}

async function startWithoutNetwork(visit: Visit) {
  await session.setOnline(visit, false);
  await restart(visit);
  await seeHome(visit, 'Noor');
  // There is no network at this start, so the figures can only come from what the phone has kept
  // or the band tells.
  await seeBattery(visit, 8);
  await seeCount(stepsTile(visit), STEPS.both);
  await visit.screenshot('second start, no network');
  await session.setOnline(visit, true);
  // The figure is checked again with the network back, because data from the cloud must not be
  // added to the same steps on the phone.
  await seeCount(stepsTile(visit), STEPS.both);
}

async function useTheSettings(visit: Visit, personId: string) {
  const { simulate, screenshot } = visit;
  await session.openTab(visit, 'Settings');
  await seePage(visit, 'Settings');
  await screenshot('settings');
  await simulate(({ simulatedPhone }) => simulatedPhone.notifications.setStatus('Authorized'));
  await settings.switchNotification(visit, 'Low battery', true);
  await settings.askForHelp(visit);
  await settings.verifyMobileNumber(visit, '(555) 555-0199');
  await settings.changeHeight(visit, '5 ft 11 in');
  await settings.askForPersonalData(visit);
  await settings.deleteData(visit, 'voice tone sessions');

  // All the traces of the settings are read in one call, after the last change, and compared
  // together below.
  const held = await simulate(
    ({ simulatedDataDelivery, simulatedHealthData, simulatedPhone }, id) => ({
      warnsOfLowBattery: simulatedPhone.storage.get('lowBatteryNotificationEnabled'),
      logUploads: simulatedPhone.log.uploads(),
      claims: Object.values(simulatedPhone.personAuthentication.identityOf(id).claims),
      heights: simulatedHealthData.recordsOf(id, 'Height').map(({ amount }) => amount),
      dataRequests: simulatedDataDelivery.requests(),
      deletions: simulatedHealthData.deletionsOf(id),
    }),
    personId,
  );
  // Properties that aren't listed are ignored, but the lists must have exactly these lengths. Only
  // the heights may hold more, because the one from set-up can still be among them. The new height
  // is 71 inches, and 71 × 0.0254 gives 1.803 metres. The old one, 1.778, is too far off to match.
  expect(held).toMatchObject({
    warnsOfLowBattery: 'true',
    logUploads: ['survey-1'],
    claims: ['noor@example.com', '+15555550199'],
    heights: expect.arrayContaining([expect.closeTo(1.803)]),
    dataRequests: [{ personId }],
    deletions: [{ deletionScope: 'VBM_SESSIONS' }],
  });
}

async function signOut(visit: Visit) {
  await session.removeBandAndSignOut(visit);
  await session.seeSignedOutPage(visit);
  await visit.screenshot('signed out');

  // The sign-out page may show before the phone is fully cleared, so the leftovers are polled
  // until none remain.
  await expect.poll(() => session.listLeftovers(visit)).toEqual([]);
  // The comparison ignores properties that are undefined. The account and the verified person are
  // left out of the expected object for that reason: any value in them, even null, makes it fail.
  expect(
    await visit.simulate(({ simulatedPhone: { authentication, band, personAuthentication } }) => ({
      account: authentication.signedInAccount(),
      verifiedPerson: personAuthentication.signedInPersonId(),
      isBonded: band.state().isBonded,
      linkedTo: band.state().linkedTo,
    })),
  ).toEqual({ isBonded: false, linkedTo: null });
}

/**
 * Signs in as the next person in the same run of the application, to test that its memory is
 * cleared too.
 */
async function comeBackAs(visit: Visit, name: string, height: string) {
  // The person is already known to the account, so unlike in setUp no name and no contact is
  // entered, and one is chosen from a list instead.
  const { app, screenshot } = visit;
  await onboarding.signIn(visit, name);
  await seePage(visit, titles.person);
  await app.getByRole('radio', { name }).waitFor();
  expect(await app.getByRole('radio').count()).toBe(2);
  await screenshot(`${name} chooses`);
  await onboarding.choosePerson(visit, name);

  // Before the code is entered, the pages must not reveal anybody's height: they begin with the
  // usual one.
  await onboarding.enterBirthday(visit);
  await seePage(visit, titles.height);
  // The usual height differs from both people's, 6 ft 0 in and 5 ft 11 in, so a height that leaked
  // from the records would be noticed here.
  expect(await picker(visit).locator(':checked').textContent()).toBe('5 ft 7 in');
  await onboarding.enterHeight(visit, height);
  await onboarding.enterWeight(visit);
  await onboarding.enterSex(visit);
  await onboarding.enterCode(visit);
  await onboarding.chooseBand(visit);
  await onboarding.wearBand(visit);
  await seeHome(visit, name);
  await waitForQuietBand(visit);
}

async function lendThePhone(visit: Visit, noorsId: string) {
  const { app, simulate, screenshot } = visit;
  // Without his history, a high figure for Jonas could only be a remainder of Noor's walks.
  await simulate(({ simulatedHealthData }) => simulatedHealthData.hideHistory('person-jonas'));
  await comeBackAs(visit, 'Jonas', '6 ft 0 in');
  // The server's card shows that the feed is dealt for Jonas, so the checks for absent texts don't
  // run on an empty page.
  await scrollToCard(visit, app.getByText('New for you'));
  await scrollFeedTo(visit, 0);
  // Jonas has only worn the band for a minute or two.
  expect(await activity.readSteps(visit)).toBeLessThan(STEPS.walk);
  expect(await app.getByText(/Noor|preparing your data/).count()).toBe(0);
  const stored = Object.entries(await session.readStorage(visit));
  // Data that exists nowhere else stays on the phone for its owner.
  const ofAll = stored.filter(([key]) => !key.startsWith('onlyCopy:'));
  // Keys and values are searched alike, so an entry that merely has Noor's id in its key fails as
  // well.
  expect(JSON.stringify(ofAll)).not.toMatch(new RegExp(`Noor|${noorsId}`));
  await screenshot('nothing of Noor');

  await session.openTab(visit, 'Health');
  await app.getByTestId('activity-ftue-card').waitFor();
  // Jonas has to be signed out too, because comeBackAs begins on the page for signing in.
  await signOut(visit);
}

// The order of these calls is fixed, as each starts on the page and with the data that the one
// before has left. Noor's id is read right after set-up, while she is signed in, because the later
// checks need it once she is gone.
journey('From a new phone to the feed', { closed: true, limitMs: 480_000 }, async (visit) => {
  await startAndSignIn(visit);
  await setUp(visit);
  const personId = await readPersonId(visit);
  await readTheFeed(visit);
  await loseTheConnection(visit);
  await startWithoutNetwork(visit);
  await useTheSettings(visit, personId);
  await signOut(visit);
  await lendThePhone(visit, personId);

  // Nobody can be enrolled while a deletion of their data runs, which takes a minute.
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.clock.jump(60_000));
  await comeBackAs(visit, 'Noor', '5 ft 11 in');
  // The same id proves that Noor was recognised and not enrolled as somebody new.
  expect(await readPersonId(visit)).toBe(personId);
  // Her steps from both walks must be back, although the phone was cleared and used by Jonas in
  // between.
  await seeCount(stepsTile(visit), STEPS.both);
  await visit.screenshot('Noor is back');
});
