import { serveLivePreview } from '../../tooling/browser/livePreview.mts';
import { screenshotFolderOf } from './takeScreenshots.mts';
import { type Steps, type VisitOptions, visitPreview } from './visitPreview.mts';

/**
 * `journey` for a throw-away script, straight from the sources and in seconds:
 *
 *     // build/mine.mts, run with `npx tsx build/mine.mts`
 *     import { tryOut } from '../journeys/support/tryOut.mts';
 *
 *     await tryOut('mine', { onboarded: true }, async ({ app, screenshot }) => {
 *       await app.getByRole('tab', { name: 'Settings' }).click();
 *       console.log(await screenshot('settings'));
 *     });
 */
export async function tryOut(name: string, options: VisitOptions, steps: Steps): Promise<void> {
  // The preview isn't watched: a file that somebody saves meanwhile must not reload the page.
  // `watch: null` wouldn't do, as a null is lost when these options are merged with the file's.
  const { url, close } = await serveLivePreview({ watch: { ignored: () => true } });
  try {
    await visitPreview({ ...options, url, screenshotFolder: screenshotFolderOf(name) }, steps);
  } finally {
    await close();
  }
}
