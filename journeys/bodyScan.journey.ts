import {
  allowCamera,
  bodyPage,
  listBodyPictures,
  prepareFirstScan,
  scanStages,
  seeHealthTab,
  seeScanResult,
  seeScanStage,
  setSecondsToCompute,
} from './steps/bodyScan.mts';
import { press } from './steps/press.mts';
import { openTab } from './steps/session.mts';
import { expect, journey } from './support/journey.mts';

const PAIRED = { paired: true };

journey('A first body scan leads to its result, and a second is quick', PAIRED, async (visit) => {
  const { app, screenshot } = visit;
  await setSecondsToCompute(visit, '10');
  await prepareFirstScan(visit);
  await press(visit, 'Continue');
  await allowCamera(visit);
  for (const stage of scanStages) {
    await seeScanStage(visit, stage);
    await screenshot(stage);
  }
  await seeScanResult(visit);
  await bodyPage(visit).getByTestId('body-model').waitFor();
  await screenshot('the result');

  await press(visit, 'New body scan');
  await app.getByTestId('vbcTakeNewBodyScan').click();
  await screenshot('the checklist');
  await press(visit, 'Start scan');
  await seeScanStage(visit, 'computing');
  await seeScanResult(visit);
  await press(visit, 'Earlier scan');
  await screenshot('the first of two');
  // Four of each.
  const pictures = await listBodyPictures(visit);
  expect(pictures.filter((name) => name.includes('/kept/'))).toHaveLength(8);
});

journey('A body scan can be called off at every stage', PAIRED, async (visit) => {
  const { app, openPage, simulate } = visit;
  await simulate(({ simulatedHealthData, simulatedPhone }) => {
    simulatedHealthData.addBodyScans('person-maya', 1);
    simulatedPhone.permissions.set('camera', 'granted');
  });
  await setSecondsToCompute(visit, '10');
  await openTab(visit, 'Health');
  const ways = {
    cross: () => press(visit, 'Close'),
    'back button': () => simulate(({ simulatedPhone }) => simulatedPhone.systemBack.press()),
  };

  await openPage('TwirlCaptureNavigationWrapper');
  await press(visit, 'Start scan');
  await app.getByText('Your weight today').waitFor();
  await press(visit, 'Continue');
  for (const leave of Object.values(ways)) {
    for (const stage of scanStages) {
      await seeScanStage(visit, stage);
      await leave();
      await seeHealthTab(visit);
      await expect.poll(() => listBodyPictures(visit)).toEqual([]);
      await openPage('TwirlCaptureNavigationWrapper');
      await press(visit, 'Start scan');
    }
  }
});
