import {
  bringBandBack,
  countSyncedSteps,
  holdSync,
  letSyncGoOn,
  pull,
  removeBandThatNeedsAttention,
  seeAllSynced,
  spinner,
  takeBandAway,
  walk,
} from './steps/band.mts';
import { restart } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { openTab } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const CLOSED = { paired: true, closed: true };

const open = ({ simulate }: Visit) =>
  simulate(({ simulatedApplication }) => simulatedApplication.open());

journey('No step is lost to a dropped connection, a kill or the network', CLOSED, async (visit) => {
  const { app, simulate, screenshot } = visit;
  await walk(visit, 1000);
  await holdSync(visit, ['read', 2], open);
  await spinner(visit).waitFor();
  await takeBandAway(visit);
  await letSyncGoOn(visit);
  await app.getByText(/^We can't sync right now/).waitFor();
  await screenshot('dropped');

  await holdSync(visit, ['upload', 2], bringBandBack);
  await restart(visit);
  await letSyncGoOn(visit);
  await seeAllSynced(visit);
  await app.getByText(/^Last sync: /).waitFor();
  expect(await countSyncedSteps(visit)).toBe(1000);

  await walk(visit, 500);
  await holdSync(visit, ['upload', 2]);
  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
  await letSyncGoOn(visit);
  await app.getByRole('status', { name: /^You're offline/ }).waitFor();
  await screenshot('offline');

  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOnline());
  await seeAllSynced(visit);
  expect(await countSyncedSteps(visit)).toBe(1500);
});

journey('A sync that is left for a second or an hour comes to an end', CLOSED, async (visit) => {
  async function leaveFor(ms: number) {
    await spinner(visit).waitFor();
    await visit.simulate(({ simulatedApplication, simulatedPhone }, time) => {
      simulatedApplication.leave();
      simulatedPhone.clock.jump(time);
    }, ms);
    await letSyncGoOn(visit);
    await open(visit);
    await seeAllSynced(visit);
  }

  await walk(visit, 1000);
  await holdSync(visit, ['answer'], open);
  await leaveFor(1000);

  await walk(visit, 500);
  await holdSync(visit, ['read']);
  await leaveFor(3_600_000);
  await visit.screenshot('back');
});

journey(
  'A band out of reach is missed until it is back',
  { ...CLOSED, width: 320 },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    await simulate(({ simulatedPhone }) =>
      simulatedPhone.gates.setTreatment('UISyncAccessoryNotConnected', 'T1'),
    );
    await takeBandAway(visit);
    await open(visit);
    const banner = app.getByText("Your band isn't connected. Keep it close to your phone.");
    await banner.waitFor();
    await spinner(visit).waitFor({ state: 'hidden' });
    await app.getByText('Not synced yet').waitFor();
    await screenshot('banner');

    await openTab(visit, 'Settings');
    await app.getByRole('button', { name: /^Orvel Band, Disconnected/ }).waitFor();
    await pull(visit);
    await app.getByText(/Keep it close to your phone and try again/).waitFor();

    await openTab(visit, 'Home');
    await spinner(visit).waitFor({ state: 'hidden' });
    await bringBandBack(visit);
    await app.getByText(/^Last sync: /).waitFor();
    expect(await banner.count()).toBe(0);
  },
);

journey(
  'Lost keys are told, and a band that needs attention has to go',
  { paired: true },
  async (visit) => {
    const { app, simulate, screenshot } = visit;
    const card = (state = '') => app.getByRole('button', { name: `Orvel Band, ${state}` });
    await app.getByText(/^Last sync: /).waitFor();
    await openTab(visit, 'Settings');
    await simulate(({ simulatedPhone }) => simulatedPhone.band.setBattery(5, 'CHARGING'));
    await card('Connected, 5%, charging').waitFor();
    await screenshot('charging');

    await simulate(({ simulatedPhone }) => simulatedPhone.band.loseKeys());
    await app.getByText("Your band can't connect").waitFor();
    await screenshot('keys lost');
    await press(visit, 'Close');
    await card('Disconnected').waitFor();

    await simulate(({ simulatedPhone }) => simulatedPhone.band.needAttention());
    await app.getByText('Your band needs attention').waitFor();
    expect(await app.getByRole('button', { name: 'Close' }).count()).toBe(0);
    await removeBandThatNeedsAttention(visit);
    await card().waitFor({ state: 'detached' });
    await screenshot('removed');
  },
);
