import path from 'node:path';

import type { Page } from 'playwright-core';

import { projectRoot } from '../../tooling/browser/resolution.mts';

/** Photographs the phone's screen, or the `whole` page with the panel. Answers with the file. */
export type Screenshot = (name: string, options?: { whole?: boolean }) => Promise<string>;

const REST = { quietMs: 250, limitMs: 3000 };

function toFileName(name: string): string {
  return name.toLowerCase().replaceAll(/[^a-z\d]+/g, '-');
}

export function screenshotFolderOf(name: string): string {
  return path.join(projectRoot, 'build/screenshots', toFileName(name));
}

/** Runs in a window: waits until nothing there moves any more, or for the limit. */
async function comeToRest({ quietMs, limitMs }: typeof REST) {
  await new Promise((resolve) => {
    setTimeout(resolve, limitMs);
    let quiet = setTimeout(resolve, quietMs);
    const observer = new MutationObserver(() => {
      clearTimeout(quiet);
      quiet = setTimeout(resolve, quietMs);
    });
    observer.observe(document, { subtree: true, childList: true, attributes: true });
    setTimeout(() => observer.disconnect(), limitMs);
  });
  await document.fonts.ready;
}

/** Numbers the screenshots in the order they are taken. */
export function takeScreenshots(page: Page, folder: string): Screenshot {
  let count = 0;

  return async (name, { whole = false } = {}) => {
    count += 1;
    const file = path.join(folder, `${String(count).padStart(2, '0')}-${toFileName(name)}.png`);
    // A frame may go away meanwhile, as when the application is killed.
    await Promise.allSettled(page.frames().map((frame) => frame.evaluate(comeToRest, REST)));

    if (whole) await page.screenshot({ path: file, fullPage: true });
    else {
      const style = '.screen { border-radius: 0 !important }';
      await page.locator('.screen').screenshot({ path: file, style });
    }
    return file;
  };
}
