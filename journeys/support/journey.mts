import { rm } from 'node:fs/promises';

import { inject, test } from 'vitest';

import { screenshotFolderOf } from './takeScreenshots.mts';
import { type Steps, type VisitOptions, visitPreview } from './visitPreview.mts';

export { expect } from 'vitest';

declare module 'vitest' {
  interface ProvidedContext {
    previewUrl: string;
  }
}

interface JourneyOptions extends VisitOptions {
  /** The time limit. Only needed for a journey that takes longer than the default five minutes. */
  limitMs?: number;
}

/** One way through the built preview. Its screenshots go to `build/screenshots/<name>/`. */
export function journey(name: string, { limitMs, ...options }: JourneyOptions, steps: Steps): void {
  // oxlint-disable-next-line vitest/valid-title -- The name is the caller's text.
  test(name, limitMs ? { timeout: limitMs } : {}, async () => {
    const screenshotFolder = screenshotFolderOf(name);
    await rm(screenshotFolder, { recursive: true, force: true });
    await visitPreview({ ...options, url: inject('previewUrl'), screenshotFolder }, steps);
  });
}
