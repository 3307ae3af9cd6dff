import * as steps from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { expect, journey } from './support/journey.mts';
import type { Visit } from './support/visitPreview.mts';

const { picker, restart, restartOn, seeHome, seePage, titles } = steps;

/** Stops the application while the step at which a stop was set waits. */
async function restartAtStop(visit: Visit) {
  const isReached = () =>
    visit.simulate(({ simulatedPhone }) => simulatedPhone.steps.stops()[0]?.isReached);
  await expect.poll(isReached, { timeout: 60_000 }).toBe(true);
  await restart(visit);
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.steps.stops()[0]?.goOn());
}

async function setUpPerson(visit: Visit) {
  await restartOn(visit, titles.name);
  await steps.enterName(visit);
  await steps.readPrimer(visit);
  await steps.enterBirthday(visit);
  await restartOn(visit, titles.height);
  await steps.enterHeight(visit);
  await restartOn(visit, titles.weight);
  await steps.enterWeight(visit);
  await restartOn(visit, titles.sex);
  await steps.enterSex(visit);

  // Verification begins again from the last profile page. The others lie beneath, filled in.
  await restartOn(visit, titles.contact, titles.sex);
  const answers = {
    [titles.sex]: 'Male',
    [titles.weight]: '165 lb',
    [titles.height]: '5 ft 10 in',
  };
  for (const [title, answer] of Object.entries(answers)) {
    await seePage(visit, title);
    await expect.poll(() => picker(visit).locator(':checked').allTextContents()).toEqual([answer]);
    await press(visit, 'Back');
  }
  for (const title of [titles.birthday, titles.height, titles.weight, titles.sex]) {
    await steps.readPage(visit, title);
  }
  await steps.enterContact(visit);
  await restartOn(visit, titles.code, titles.sex);
  await press(visit, 'Next');
  await steps.enterCode(visit);
}

/** Pairs the band, from the tutorial on, with a stop between bond and link. */
async function pairBand(visit: Visit) {
  await visit.simulate(({ simulatedPhone }) => void simulatedPhone.band.stopBefore('HasKeys'));
  await steps.readTutorial(visit);
  await steps.pairBand(visit);
  await restartAtStop(visit);
  await steps.pairBand(visit);
}

async function learnToWearIt(visit: Visit) {
  await restartOn(visit, titles.wrist);
  await steps.chooseWrist(visit);
  await restartOn(visit, titles.fit, titles.wrist);
  await visit.app.getByRole('radio', { name: 'Right wrist', checked: true }).waitFor();
  await press(visit, 'Next');
  await steps.putBandOn(visit);
  await restartOn(visit, titles.education);

  // The band already has its part of the profile, but the service doesn't.
  await visit.simulate(
    ({ simulatedPhone }) => void simulatedPhone.steps.stopBefore('MutationPutProfile'),
  );
  await steps.readEducation(visit);
  await restartAtStop(visit);
}

async function finishSetUp(visit: Visit) {
  await steps.finish(visit);
  await seeHome(visit, 'Noor');

  const stored = await visit.simulate(({ simulatedHealthData, simulatedPhone }) => {
    const person = simulatedPhone.authentication.currentPersonId() ?? '';
    const amountsOf = (type: string) =>
      simulatedHealthData.recordsOf(person, type).map(({ amount }) => amount);
    return {
      profile: simulatedHealthData.profileOf(person),
      heights: amountsOf('Height'),
      weights: amountsOf('Weight'),
      firmware: simulatedPhone.band.state().firmware,
      profileOnBand: simulatedPhone.band.setting('USER_PROFILE_V1'),
    };
  });
  expect(stored).toMatchObject({
    profile: { birthYear: 1988, birthMonth: 9, birthDay: 23, sex: 'Male', rosselWrist: 'Right' },
    heights: [expect.closeTo(1.778)],
    weights: [expect.closeTo(74.84)],
    firmware: 120,
    profileOnBand: expect.any(String),
  });

  await restart(visit);
  await seeHome(visit);
  await visit.screenshot('home');
}

journey('A new account gets home on Android, stopped on every page', {}, async (visit) => {
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.band.setFirmware(100));
  await steps.signIn(visit);
  await setUpPerson(visit);
  await restartOn(visit, titles.disclaimer);
  await steps.acceptDisclaimer(visit);
  await restartOn(visit, titles.device);
  await steps.chooseBand(visit);
  await restartOn(visit, titles.tutorial);
  await pairBand(visit);

  // The update is stopped halfway through the first of two.
  await visit.simulate(
    ({ simulatedPhone }) => void simulatedPhone.band.stopBefore('InProgress', 5),
  );
  await seePage(visit, titles.update);
  await restartAtStop(visit);

  await learnToWearIt(visit);
  await restartOn(visit, titles.end);
  await finishSetUp(visit);
});

journey('The same on iOS, where it differs', { closed: true, width: 320 }, async (visit) => {
  await visit.simulate(({ simulatedApplication, simulatedPhone }) => {
    simulatedPhone.platform.set('ios');
    simulatedApplication.open();
  });
  await steps.signIn(visit);
  await steps.enterName(visit);
  await steps.readPrimer(visit);
  await steps.enterProfile(visit);
  await steps.enterContact(visit);
  await steps.enterCode(visit);
  await steps.acceptDisclaimer(visit);
  await steps.chooseBand(visit);
  await pairBand(visit);
  await steps.chooseWrist(visit);
  await steps.putBandOn(visit);
  await steps.readEducation(visit);
  await restartOn(visit, titles.notifications);
  await steps.allowNotifications(visit);
  await finishSetUp(visit);
});
