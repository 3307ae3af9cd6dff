// @vitest-environment node
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import * as v from 'valibot';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { MESSAGES } from './judgeImport.mjs';

/**
 * Two folders up from `tooling/lint`: the real project, which lends its rules and its linter to
 * the small one.
 */
const projectRoot = path.resolve(import.meta.dirname, '../..');

/**
 * Rooms that get an `index.ts` on disk, because `roomOf` looks there for one. Two of them are no
 * rooms in spite of it: `src/sleep/inner`, as `sleep` is no corridor, and `src/core/store/inner`,
 * which lies a level deeper than `roomOf` looks.
 */
const FACES = [
  'src/app',
  'src/biometrics/data',
  'src/biometrics/insights',
  'src/connectivity/accessory',
  'src/connectivity/devices',
  'src/core/store',
  'src/core/store/inner',
  'src/home/page',
  'src/native',
  'src/sleep',
  'src/sleep/inner',
  'src/ui/text',
  'simulator/phone',
];

/**
 * Marks the rows about which lint must stay silent. The two tests at the end divide the table by
 * it.
 */
const ALLOWED = '';
const NATIVE_ONLY = 'Only native/ touches';
/**
 * Repeats the beginning of `LABELS` in plugin.mjs, which isn't exported, so the two must change
 * together.
 */
const BY_THE_LOOK = 'The look decides about capitals';

/** Each row is a file of a small project, and the complaint that lint must make about it. */
const CASES: [file: string, code: string, complaint: string][] = [
  ['src/sleep/down.ts', `import '#core/store';`, ALLOWED],
  ['src/sleep/inner/ownRoom.ts', `import '../index';`, ALLOWED],
  ['src/sleep/sameFloor.ts', `import '#biometrics/insights';`, ALLOWED],
  ['src/ui/text/bandBelow.ts', `import '#connectivity/accessory';`, ALLOWED],
  ['src/app/registry.ts', `import '#manifest/sleep';`, ALLOWED],
  ['src/home/manifest.ts', `export const page = () => import('./page/Feed');`, ALLOWED],
  ['src/core/store/store.test.ts', `import '#simulator/phone'; import '#app';`, ALLOWED],
  ['src/home/page/feed.test.ts', `import '../home.fixtures';`, ALLOWED],
  ['src/native/platform.ts', `export { Platform } from 'react-native';`, ALLOWED],
  ['simulator/phone/types.ts', `export type { Phone } from '#native';`, ALLOWED],

  ['src/sleep/hen.ts', `import '#ui/text'; import './egg';`, 'cycle'],
  ['src/sleep/egg.ts', `import './hen';`, 'cycle'],
  ['src/body/index.ts', `import '#voice';`, 'cycle'],
  ['src/voice/index.ts', `import '#body';`, 'cycle'],

  ['src/sleep/byPath.ts', `import '../core/store/store';`, MESSAGES.behindFace],
  ['src/sleep/lazyPath.ts', `void import('../home/page/Feed');`, MESSAGES.behindFace],
  ['src/sleep/byName.ts', `import '#core/store/inner';`, MESSAGES.behindFace],
  ['src/app/notACorridor.ts', `import '#sleep/inner';`, MESSAGES.behindFace],
  ['src/home/eager.ts', `export * from './page/Feed';`, MESSAGES.behindFace],
  ['src/sleep/peek.test.ts', `import '../core/store/store';`, MESSAGES.behindFace],
  ['simulator/phone/peek.ts', `import '../../src/native/Phone';`, MESSAGES.behindFace],

  ['src/core/store/up.ts', `import '#ui/text';`, MESSAGES.upAFloor],
  ['src/core/store/upForType.ts', `export type { Night } from '#sleep';`, MESSAGES.upAFloor],
  ['src/core/store/upInType.ts', `export type S = typeof import('#sleep');`, MESSAGES.upAFloor],
  ['src/ui/text/up.ts', `void import('#connectivity/devices');`, MESSAGES.upAFloor],
  ['src/biometrics/data/up.ts', `import '#biometrics/insights';`, MESSAGES.upAFloor],
  ['src/sleep/roof.ts', `import '#app';`, MESSAGES.upAFloor],

  ['src/sleep/simulated.ts', `import '#simulator/phone';`, MESSAGES.simulator],
  ['src/native/simulated.ts', `require('../../simulator/phone');`, MESSAGES.simulator],
  ['src/sleep/samples.ts', `import './nights.fixtures';`, MESSAGES.testCode],
  ['src/sleep/tools.ts', `import '../../scripts/check.mts';`, MESSAGES.outsideTheHouse],
  ['src/home/page/manifests.ts', `import '#manifest/sleep';`, MESSAGES.manifest],
  ['src/home/page/widgets.ts', `import '#presentation-manifest/sleep';`, MESSAGES.manifest],
  ['simulator/phone/connects.ts', `import '#native';`, MESSAGES.applicationInSimulator],
  [
    'simulator/phone/agrees.ts',
    `export type { Night } from '#sleep';`,
    MESSAGES.applicationInSimulator,
  ],

  ['src/sleep/platform.ts', `export { Platform } from 'react-native';`, NATIVE_ONLY],
  ['src/sleep/storage.ts', `import '@react-native-async-storage/async-storage';`, NATIVE_ONLY],
  ['src/sleep/initial.ts', `export const at = (s = '') => s.charAt(0).toUpperCase();`, ALLOWED],
  ['src/sleep/code.ts', `export const code = 'rem'.toUpperCase();`, ALLOWED],
  ['src/sleep/plain.ts', `export const style = { textTransform: 'none' };`, ALLOWED],
  ['src/sleep/spoken.ts', `export const label = 'Nap'.toLocaleUpperCase();`, BY_THE_LOOK],
  ['src/sleep/drawn.tsx', `export const label = 'Nap'.toUpperCase();`, BY_THE_LOOK],
  ['src/sleep/style.ts', `export const style = { textTransform: 'uppercase' };`, BY_THE_LOOK],
  [
    'src/sleep/text.ts',
    `const getString = () => 'Nap'; export const label = getString().toUpperCase();`,
    BY_THE_LOOK,
  ],

  ['src/sleep/request.ts', `void fetch('https://example.test');`, 'nativeFetch'],
];

/**
 * Names just the fields that the tests read. A missing `help` becomes a string, so that
 * "undefined" never gets into a complaint.
 */
const reportSchema = v.object({
  diagnostics: v.array(
    v.object({ filename: v.string(), message: v.string(), help: v.optional(v.string(), '') }),
  ),
});

/**
 * Both are set once in `beforeAll`, and the tests only read them.
 */
let house: string;
let diagnostics: v.InferOutput<typeof reportSchema>['diagnostics'];

/**
 * Takes a path from the small project's folder. The added export makes a module even of a file
 * that has no code of its own.
 */
function write(file: string, code: string) {
  mkdirSync(path.dirname(path.join(house, file)), { recursive: true });
  writeFileSync(path.join(house, file), `${code}\nexport const value = 1;\n`);
}

beforeAll(() => {
  // The temporary folder can be a symbolic link, as on macOS. Its real path keeps `house` the same
  // as the folder that the linter's process sees.
  house = realpathSync(mkdtempSync(path.join(tmpdir(), 'walls-')));
  // The copied `package.json` also ends the plugin's search for the project's root, which climbs
  // until it finds one.
  for (const rules of ['package.json', '.oxlintrc.json', 'tooling/lint']) {
    cpSync(path.join(projectRoot, rules), path.join(house, rules), { recursive: true });
  }
  // Every room must exist before lint runs. Without `src/core/store/index.ts`, `roomOf` would
  // answer `src/core`, and the allowed `#core/store` would count as reaching behind a face.
  for (const room of FACES) write(`${room}/index.ts`, '');
  for (const [file, code] of CASES) write(file, code);

  const oxlint = path.join(projectRoot, 'node_modules/oxlint/bin/oxlint');
  // One run serves all rows. Its exit status is ignored, because many rows are meant to fail.
  // Starting in `house` with relative folders gives file names that can be compared with those in
  // `CASES`.
  const { stdout } = spawnSync(process.execPath, [oxlint, '-f', 'json', 'src', 'simulator'], {
    cwd: house,
    encoding: 'utf8',
  });
  // Output other than the expected report throws here, so the allowed rows can't pass merely
  // because lint didn't run.
  ({ diagnostics } = v.parse(reportSchema, JSON.parse(stdout)));
}, 60_000);

afterAll(() => rmSync(house, { recursive: true }));

/**
 * Joins message and help, as the expected words may stand in either.
 */
function complaintsAbout(file: string) {
  return diagnostics
    .filter(({ filename }) => filename === file)
    .map(({ message, help }) => `${message} ${help}`);
}

test.each(CASES.filter(([, , complaint]) => complaint === ALLOWED))('%s may say %s', (file) => {
  // A complaint of any rule fails the row, so its code must satisfy the whole copied configuration
  // and not just the walls.
  expect(complaintsAbout(file)).toEqual([]);
});

test.each(CASES.filter(([, , complaint]) => complaint !== ALLOWED))(
  '%s may not say %s',
  (file, _code, complaint) => {
    // Exactly one complaint must come, and a second one fails the row too. For example,
    // `src/core/store/up.ts` is on floor 2 through `core` and imports `#ui/text` on floor 3, which
    // gives `upAFloor` alone.
    expect(complaintsAbout(file)).toEqual([expect.stringContaining(complaint)]);
  },
);
