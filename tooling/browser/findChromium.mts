import { existsSync } from 'node:fs';
import path from 'node:path';

import { type Browser, chromium } from 'playwright-core';

const COMMANDS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

const MACOS_PLACES = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];

/**
 * Finds the browser: the one that `CHROMIUM` names, or else the first one on PATH or in its usual
 * place.
 */
export function findChromium({ CHROMIUM, PATH = '' } = process.env): string {
  if (CHROMIUM) {
    if (existsSync(CHROMIUM)) return CHROMIUM;
    throw new Error(`CHROMIUM names ${CHROMIUM}, but there is no such file.`);
  }

  const folders = PATH.split(path.delimiter).filter(Boolean);
  const onPath = COMMANDS.flatMap((command) => folders.map((folder) => path.join(folder, command)));
  const found = [...onPath, ...MACOS_PLACES].find((file) => existsSync(file));
  if (found) return found;

  throw new Error(
    'No Chromium or Chrome was found. Install one (on Debian: apt-get install chromium), ' +
      'or set CHROMIUM to the path of its program.',
  );
}

export function launchChromium(furtherArgs: readonly string[] = []): Promise<Browser> {
  return chromium.launch({
    executablePath: findChromium(),
    args: [
      // These options draw letters as a phone does: not snapped to pixels, and without colored
      // fringes.
      '--font-render-hinting=none',
      '--disable-lcd-text',
      // The browser can't reach any other machine.
      '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1',
      ...furtherArgs,
    ],
  });
}
