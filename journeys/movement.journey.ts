import {
  listAssessments,
  listFilmsOnPhone,
  listUploads,
  openAssessment,
  readMovementTutorial,
  seeAllFilmed,
  seeFilmed,
  seeScores,
  shortenAssessment,
} from './steps/movement.mts';
import { restart, seeHome } from './steps/onboarding.mts';
import { press } from './steps/press.mts';
import { openTab, seeOffline } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';

const PAIRED = { paired: true };

journey('A first movement assessment leads to its scores', PAIRED, async (visit) => {
  const { app, phone, screenshot } = visit;
  await shortenAssessment(visit);
  await openTab(visit, 'Health');
  await app.getByTestId('movement_ingress').click();
  await press(visit, 'Start your assessment');
  await readMovementTutorial(visit);
  await phone.getByRole('button', { name: 'Allow', exact: true }).click();

  await seeFilmed(visit, ['0']);
  await screenshot('the first exercise');
  await seeFilmed(visit, ['0', '1']);
  await seeScores(visit);
  await screenshot('the scores');

  expect(await listAssessments(visit)).toEqual([['end', 2]]);
  expect(await listFilmsOnPhone(visit)).toEqual([]);
  const uploads = await listUploads(visit);
  expect(uploads.filter((name) => name.endsWith('/clip.json'))).toHaveLength(2);
  expect(uploads.filter((name) => name.includes('×'))).toEqual([]);
});

journey('A fallen phone, a dead network and a call cost little', PAIRED, async (visit) => {
  const { app, screenshot, simulate } = visit;
  await shortenAssessment(visit);
  await openAssessment(visit);
  await seeFilmed(visit, ['0', '1']);
  await simulate(({ simulatedPhone }) => simulatedPhone.angle.lean(60));
  await app.getByText(/^Your phone has moved/).waitFor();
  await screenshot('the phone has fallen');
  await simulate(({ simulatedPhone }) => simulatedPhone.angle.lean(20));
  await seeFilmed(visit, ['0', '1', '1']);

  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOffline());
  await seeAllFilmed(visit);
  await seeOffline(visit);
  await simulate(({ simulatedPhone: { call } }) => {
    call.ring();
    call.answer();
    call.hangUp();
  });
  await screenshot('without a network');

  // All exercises are filmed, so neither a closed page nor a killed application loses the
  // assessment.
  await press(visit, 'Close');
  await screenshot('left without a network');
  await restart(visit);
  await simulate(({ simulatedPhone }) => simulatedPhone.network.goOnline());
  await seeHome(visit);
  await expect.poll(() => listAssessments(visit)).toEqual([['end', 2]]);
  await visit.openPage('BraskMainPageWrapper', { pageToShow: 'DomainPage' });
  await app.getByText('Your exercise program').waitFor();
  await screenshot('its result after a restart');
  expect(await listFilmsOnPhone(visit)).toEqual([]);
});
