// A body scan, from the way to the camera to the result.

import type { Visit } from '../support/visitPreview.mts';
import { press } from './press.mts';
import { openTab } from './session.mts';

/**
 * How long to wait for a scan. People turn slowly, and a busy machine draws the camera's picture
 * slowly.
 */
const SCAN_PATIENCE_MS = 90_000;

export const scanStages = ['aligning', 'detecting', 'countdown', 'turning', 'computing'] as const;

type ScanStage = (typeof scanStages)[number];

/** The page's text at each stage. */
const STAGE_TEXTS: Record<ScanStage, string | RegExp> = {
  aligning: 'Keep it here',
  detecting: /^Step back/,
  countdown: /the scan starts$/,
  turning: 'Turn as the voice says',
  computing: 'Working out your result',
};

export const seeScanStage = ({ app }: Visit, stage: ScanStage) =>
  app.getByText(STAGE_TEXTS[stage]).waitFor({ timeout: SCAN_PATIENCE_MS });

/**
 * Sets how long a result takes. 10 seconds are longer than a turn, which shows that the page waits.
 */
export const setSecondsToCompute = ({ panel }: Visit, seconds: '1' | '10') =>
  panel.getByLabel('Seconds to compute a result').selectOption(seconds);

export const bodyPage = ({ app }: Visit) =>
  app.getByTestId('body-scan-landing-page').filter({ visible: true });

/** Waits for the landing page with the scan's result. */
export async function seeScanResult(visit: Visit): Promise<void> {
  const figure = bodyPage(visit).getByTestId('scan-body-fat').getByText(/\d/);
  await figure.first().waitFor({ timeout: SCAN_PATIENCE_MS });
}

/** Allows the camera on the last page before it opens. The phone asks only once. */
export async function allowCamera({ phone }: Visit): Promise<void> {
  await phone.getByRole('button', { name: 'Allow', exact: true }).click();
}

export async function readScanTutorial(visit: Visit): Promise<void> {
  for (const step of [1, 2, 3, 4, 5, 6]) {
    await visit.app.getByText(`${step} of 6`).waitFor();
    await press(visit, step === 6 ? /^(Continue|Start scan)$/ : 'Next');
  }
}

/** Goes from any tab to the question about weight, for a person who has never been scanned. */
export async function prepareFirstScan(visit: Visit): Promise<void> {
  await openTab(visit, 'Health');
  await visit.app.getByTestId('FirstTimeUserBodyDomainHubCard').click();
  await visit.app.getByTestId('takeFirstScan').click();
  await press(visit, 'New body scan');
  await press(visit, 'Back up');
  await readScanTutorial(visit);
  await visit.app.getByText('Your weight today').waitFor();
}

/** Lists the body's pictures in the phone's storage, and in the one where results are computed. */
export async function listBodyPictures({ panel, simulate }: Visit): Promise<string[]> {
  const onPhone = await simulate(({ simulatedPhone }) => simulatedPhone.files.paths());
  const inCloud = await panel.getByRole('group', { name: 'Temporary storage' }).innerText();
  return [...onPhone, ...inCloud.split('\n')].filter((name) => /\.(jpg|mp4)/.test(name));
}

/**
 * Checks that the page is back from which a scan was opened. Going back twice would lead to home.
 */
export async function seeHealthTab({ app }: Visit): Promise<void> {
  await app.getByRole('button', { name: 'Close' }).waitFor({ state: 'hidden' });
  await app.getByTestId('bodyDomainIngress').filter({ visible: true }).waitFor();
}
