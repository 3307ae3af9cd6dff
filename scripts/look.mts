// Takes a screenshot of the application as it is in the sources. For more than presses, see
// `tryOut`.

import { existsSync } from 'node:fs';
import { copyFile, mkdir, rm } from 'node:fs/promises';
import path from 'node:path';
import { parseArgs } from 'node:util';

import { lengthenPhone } from '../journeys/support/lengthenPhone.mts';
import { tryOut } from '../journeys/support/tryOut.mts';
import type { Visit } from '../journeys/support/visitPreview.mts';
import { projectRoot } from '../tooling/browser/resolution.mts';
import { exitWith } from './shared/exitWith.mts';

const USAGE = `npm run look -- [--width 320|360|390|430] [--lite] [--signed-in] [--onboarded] [--paired]
                [--onboarding-at STEP] [--page NAME [--params JSON]] [--press NAME]…
                [--with-panel] [--gallery ROOM [--section TITLE]] FILE.png`;
const GALLERY_ROOMS = 'simulator/preview/gallery/rooms';
/**
 * As constants, these also give `width` its type, so that no other number gets past
 * `readArguments`.
 */
const WIDTHS = [320, 360, 390, 430] as const;

function parseParams(text: string): object {
  try {
    return JSON.parse(text);
  } catch {
    exitWith(`These params are no JSON: ${text}`);
  }
}

/**
 * Ends with a message on any combination that makes no sense, before a browser is needed. An
 * option that isn't listed makes `parseArgs` throw, which the `catch` at the end turns into a
 * message.
 */
function readArguments() {
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: {
      width: { type: 'string', default: '390' },
      'signed-in': { type: 'boolean' },
      onboarded: { type: 'boolean' },
      paired: { type: 'boolean' },
      'onboarding-at': { type: 'string' },
      page: { type: 'string' },
      params: { type: 'string' },
      press: { type: 'string', multiple: true, default: [] },
      'with-panel': { type: 'boolean' },
      lite: { type: 'boolean' },
      gallery: { type: 'string' },
      section: { type: 'string' },
    },
  });
  const [file, ...rest] = positionals;
  // The option is text, so it is compared as text and the number is taken from the list: "390"
  // gives 390, while "400" gives undefined and shows the usage.
  const width = WIDTHS.find((known) => String(known) === values.width);
  if (!width || !file?.endsWith('.png') || rest.length > 0) exitWith(USAGE);
  // A section is looked up within a gallery room, and params are handed to a page, so neither
  // means anything alone.
  if ((values.section && !values.gallery) || (values.params && !values.page)) exitWith(USAGE);

  const roomFile = `${GALLERY_ROOMS}/${values.gallery}.tsx`;
  if (values.gallery && !existsSync(path.join(projectRoot, roomFile))) {
    exitWith(`The gallery has no such room: there is no ${roomFile}.`);
  }

  // npm runs scripts in the project's root, wherever they were called.
  return {
    ...values,
    params: values.params ? parseParams(values.params) : undefined,
    width,
    file: path.resolve(process.env.INIT_CWD ?? '', file),
  };
}

/**
 * Opens a page, and throws if the phone's log says that no navigator knows its name. Otherwise the
 * run would go on and save a picture of whatever was there instead.
 */
async function openExistingPage(
  { openPage, screenshot, simulate }: Visit,
  name: string,
  params?: object,
) {
  await openPage(name, params);
  // The screenshot waits until the page has stopped moving.
  await screenshot('opened');
  const errors = await simulate(({ simulatedPhone }) =>
    simulatedPhone.log.messages({ level: 'error' }),
  );
  // This must stay the same as the text that the application logs, or an unknown name goes
  // unnoticed.
  const refusal = `No navigator has a page named ${name}`;
  if (errors.includes(refusal)) throw new Error(refusal);
}

try {
  // A page asked for by name implies `onboarded`, unless the option is given itself.
  const {
    width,
    'signed-in': signedIn,
    'onboarding-at': onboardingAt,
    page,
    params,
    onboarded = page ? true : undefined,
    paired,
    lite,
    gallery,
    section,
    press,
    'with-panel': withPanel,
    file,
  } = readArguments();

  const start = { width, signedIn, onboarded, paired, onboardingAt, lite, gallery };
  // The process number keeps the names of simultaneous runs apart.
  await tryOut(`look ${process.pid}`, start, async (visit) => {
    const { app, screenshot } = visit;
    await app.locator('#application > *').waitFor();
    // The room's code loads late, and only its sections show that it has.
    if (gallery) await app.getByTestId('gallery-page').getByRole('region').first().waitFor();
    else await app.getByTestId('splash-page').waitFor({ state: 'detached' });
    // The order matters: the application has to be there before its onboarding, a page or a
    // control can be looked for.
    if (onboardingAt) await app.getByTestId('onboarding').getByRole('heading').last().waitFor();
    if (page) await openExistingPage(visit, page, params);
    // Presses follow the order of the command line, so a later one can use what an earlier one
    // opened. A name may be a label or a visible text, but must match in full. Of several matches,
    // the first visible one is pressed.
    for (const name of press) {
      const control = app
        .getByLabel(name, { exact: true })
        .or(app.getByText(name, { exact: true }));
      await control.filter({ visible: true }).first().click();
    }

    let taken = await screenshot('look', { whole: withPanel });
    // Sheets and toasts that a press opens are shown on a phone of the usual length.
    if (gallery && (section || (press.length === 0 && !withPanel))) {
      // For example, a room alone is lengthened, and a room with `--press` isn't, but with
      // `--section` it is in both cases.
      await lengthenPhone(visit);
      taken = await screenshot('all of it');
    }
    // This writes over the picture at `taken`, so the copy below needs no case of its own.
    if (section) {
      await app.getByRole('region', { name: section, exact: true }).screenshot({ path: taken });
    }
    await mkdir(path.dirname(file), { recursive: true });
    await copyFile(taken, file);
    // The whole folder of the screenshot goes, so the copy has to be made first.
    await rm(path.dirname(taken), { recursive: true });
  });
  console.log(file);
} catch (error) {
  exitWith(error instanceof Error ? error.message : String(error));
}
