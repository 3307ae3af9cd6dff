import path from 'node:path';

import type { Page } from 'playwright-core';

import { projectRoot } from '../../tooling/browser/resolution.mts';
import { watchForRest } from './watchForRest.mts';

/** Photographs the phone's screen, or the `whole` page with the panel. Answers with the file. */
export type Screenshot = (name: string, options?: { whole?: boolean }) => Promise<string>;

function toFileName(name: string): string {
  return name.toLowerCase().replaceAll(/[^a-z\d]+/g, '-');
}

export function screenshotFolderOf(name: string): string {
  return path.join(projectRoot, 'build/screenshots', toFileName(name));
}

/** Numbers the screenshots in the order they are taken. */
export function takeScreenshots(page: Page, folder: string): Screenshot {
  const waitForRest = watchForRest(page);
  let count = 0;

  return async (name, { whole = false } = {}) => {
    count += 1;
    const file = path.join(folder, `${String(count).padStart(2, '0')}-${toFileName(name)}.png`);
    await waitForRest();

    if (whole) await page.screenshot({ path: file, fullPage: true });
    else {
      const style = '.screen { clip-path: none !important }';
      await page.locator('.screen').screenshot({ path: file, style });
    }
    return file;
  };
}
