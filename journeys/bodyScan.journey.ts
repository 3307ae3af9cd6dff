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
import type { Visit } from './support/visitPreview.mts';

const PAIRED = { paired: true };

/** Counts the pictures of stored scans. */
async function countKeptPictures(visit: Visit): Promise<number> {
  const pictures = await listBodyPictures(visit);
  return pictures.filter((name) => name.includes('/kept/')).length;
}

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
  // Each of the two scans has four pictures.
  expect(await countKeptPictures(visit)).toBe(8);
});

journey('A body scan can be called off until its turn is done', PAIRED, async (visit) => {
  const { app, openPage, screenshot, simulate } = visit;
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
  async function leaveAt(stage: (typeof scanStages)[number], leave: () => Promise<void>) {
    await seeScanStage(visit, stage);
    await leave();
    await seeHealthTab(visit);
  }
  async function scanAgain() {
    await openPage('TwirlCaptureNavigationWrapper');
    await press(visit, 'Start scan');
  }

  await scanAgain();
  await app.getByText('Your weight today').waitFor();
  await press(visit, 'Continue');
  for (const leave of Object.values(ways)) {
    for (const stage of ['aligning', 'detecting', 'countdown', 'turning'] as const) {
      await leaveAt(stage, leave);
      await expect.poll(() => listBodyPictures(visit)).toEqual([]);
      await scanAgain();
    }
  }

  // From here on only the page can be left, because the result comes in any case.
  for (const [place, leave] of Object.values(ways).entries()) {
    if (place > 0) await scanAgain();
    await leaveAt('computing', leave);
    await expect.poll(() => countKeptPictures(visit)).toBe(4 * (place + 1));
  }
  await openPage('VBCResultPageNavigationWrapper');
  await seeScanResult(visit);
  await screenshot('the result of a page that was left');
});
