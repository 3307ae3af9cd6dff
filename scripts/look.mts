// A screenshot of the application as it stands in the sources. For more than presses, see `tryOut`.

import { copyFile, mkdir, rm } from 'node:fs/promises';
import path from 'node:path';
import { parseArgs } from 'node:util';

import { tryOut } from '../journeys/support/tryOut.mts';
import { exitWith } from './shared/exitWith.mts';

const USAGE =
  'npm run look -- [--width 320|390|430] [--signed-in] [--press NAME]… [--whole] FILE.png';
const WIDTHS = [320, 390, 430] as const;

function readArguments() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      width: { type: 'string', default: '390' },
      'signed-in': { type: 'boolean' },
      press: { type: 'string', multiple: true, default: [] },
      whole: { type: 'boolean' },
    },
  });
  const [file, ...rest] = positionals;
  const width = WIDTHS.find((known) => String(known) === values.width);
  if (!width || !file?.endsWith('.png') || rest.length > 0) exitWith(USAGE);

  // npm runs a script in the project's root, wherever it was called.
  return { ...values, width, file: path.resolve(process.env.INIT_CWD ?? '', file) };
}

try {
  const { width, 'signed-in': signedIn, press, whole, file } = readArguments();

  await tryOut(`look ${process.pid}`, { width, signedIn }, async ({ app, screenshot }) => {
    await app.locator('#application > *').waitFor();
    for (const name of press) {
      const control = app
        .getByLabel(name, { exact: true })
        .or(app.getByText(name, { exact: true }));
      await control.filter({ visible: true }).first().click();
    }

    const taken = await screenshot('look', { whole });
    await mkdir(path.dirname(file), { recursive: true });
    await copyFile(taken, file);
    await rm(path.dirname(taken), { recursive: true });
  });
  console.log(file);
} catch (error) {
  exitWith(error instanceof Error ? error.message : String(error));
}
