import { seeHome, seePage, signIn, titles } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import {
  endSession,
  offerUpdate,
  openTab,
  removeBandAndSignOut,
  seeLaunchPage,
  seeSignedOutPage,
  seeTab,
  setOnline,
  signInToHome,
  tapLink,
  updateQuestion,
} from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const LINKS = 'https://links.simulated.test';

const restart = ({ simulate }: Visit) =>
  simulate(({ simulatedApplication }) => simulatedApplication.restart());

const readLog = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.log.messages({}).join('\n'));

journey('A first sign-in fails twice, and then succeeds', { width: 320 }, async (visit) => {
  const { app, phone, screenshot } = visit;
  await seeLaunchPage(visit);
  await tapLink(visit, 'orvel://main/settings');
  await expect.poll(() => readLog(visit)).toContain('was dropped outside the main experience');

  await press(visit, 'Sign in');
  await screenshot('the sign-in page');
  await phone.getByRole('button', { name: 'Cancel' }).click();

  await setOnline(visit, false);
  await press(visit, 'Sign in');
  await app.getByText(/^You're offline/i).waitFor();
  await screenshot('offline');

  await setOnline(visit, true);
  await signIn(visit, 'Maya');
  await seePage(visit, titles.person);
});

journey('Signing out takes the band along', { paired: true }, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await seeHome(visit, 'Maya');
  await simulate(({ simulatedPhone }) => {
    const stop = simulatedPhone.steps.stopBefore('Authentication.logOut');
    addEventListener('go-on', () => void stop.reached.then(() => stop.goOn()));
  });

  await removeBandAndSignOut(visit);
  await app.getByText('Signing out').waitFor();
  await screenshot('signing out');
  await simulate(() => dispatchEvent(new Event('go-on')));
  await seeSignedOutPage(visit);
  await screenshot('signed out');

  expect(
    await simulate(({ simulatedPhone: { authentication, band, storage } }) => ({
      account: authentication.signedInAccount()?.id,
      isPaired: band.isPaired(),
      stored: storage.get('StoredAccessory'),
    })),
  ).toEqual({ isPaired: false, stored: null });
  await restart(visit);
  await seeSignedOutPage(visit);
});

journey('The service ends the session', { paired: true }, async (visit) => {
  const { app, screenshot } = visit;
  await seeHome(visit, 'Maya');

  await endSession(visit);
  await signInToHome(visit);
  await seeHome(visit, 'Maya');
  await visit.openPage('FloatingActionModal');
  await app.getByRole('button', { name: 'Start a live workout' }).waitFor();
  await screenshot('back again');

  await endSession(visit);
  await signIn(visit, 'Jonas');
  await seePage(visit, titles.person);
  await app.getByText('Jonas').waitFor();
  expect(await app.getByText('Maya').count()).toBe(0);
  await screenshot('somebody else');
});

journey('Links open their pages', { paired: true, closed: true }, async (visit) => {
  const { app, screenshot } = visit;
  const aboutMyBand = app.getByRole('button', { name: 'About my band' });

  await tapLink(visit, `${LINKS}/deeplink/v1/data`);
  await seeTab(visit, 'Health');
  await screenshot('started by a link');

  await tapLink(visit, 'orvel://main/settings');
  await seeTab(visit, 'Settings');
  await press(visit, /^Orvel Band/);
  await aboutMyBand.waitFor();

  for (const url of ['https://other.test/deeplink/v1/feed', `${LINKS}/deeplink/v1/nowhere`]) {
    await tapLink(visit, url);
    await expect.poll(() => readLog(visit)).toContain(`${url} was not opened`);
  }
  await seeTab(visit, 'Settings');

  const toTheFeed = encodeURIComponent(`${LINKS}/deeplink/v1/feed`);
  await tapLink(visit, `${LINKS}/gp/r.html?C=spring&U=${toTheFeed}`);
  await seeTab(visit, 'Home');

  // The settings tab has kept its stack.
  await openTab(visit, 'Settings');
  await aboutMyBand.waitFor();
});

journey(
  'An update is put off until it is required',
  { paired: true, closed: true },
  async (visit) => {
    const { phone, screenshot } = visit;
    const optional = updateQuestion(visit, 'Update available');
    const required = updateQuestion(visit, 'Update required');

    await offerUpdate(visit, 'OPTIONAL_UPDATE');
    await restart(visit);
    await optional.getByRole('button', { name: 'Not now' }).click();
    await openTab(visit, 'Settings');

    await offerUpdate(visit, 'REQUIRED_UPDATE');
    await restart(visit);
    await required.getByRole('button', { name: 'Update' }).click();
    await phone.getByRole('button', { name: 'Back to Orvel' }).click();
    await required.waitFor();
    await screenshot('still required');
  },
);
