/*
 * Writes a tiny bundle and its source map to a temporary folder, reads them back with readModules
 * and asks listWhatDomainsAdd what each domain brings. So the test covers the way from the
 * bundle's text to owners and imports, as well as the search through them.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, onTestFinished, test } from 'vitest';

import { listWhatDomainsAdd } from './listContents.mts';
import { readModules } from './readModules.mts';

/**
 * Writes a bundle from the source and the imports of each module, which are named by their places.
 */
function writeBundle(modules: [source: string, imports: number[]][]): string {
  const folder = mkdtempSync(join(tmpdir(), 'bundle-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const file = join(folder, 'index.bundle');

  const code = modules.map(([, imports], id) => {
    const list = imports.length > 0 ? `,[${imports.join()}]` : '';
    return `__d(function(){\n},${id}${list});`;
  });
  writeFileSync(file, ['var start;', ...code, '__r(0);'].join('\n'));
  // Each module takes two lines.
  const sections = modules.map(([source], id) => ({
    offset: { line: 1 + 2 * id },
    map: { sources: [source] },
  }));
  writeFileSync(`${file}.map`, JSON.stringify({ sections }));
  return file;
}

test('a domain adds itself and what it alone needs, however far away', () => {
  const file = writeBundle([
    ['/home/src/app/index.ts', [1, 2]],
    ['/home/src/sleep/index.ts', [3, 4]],
    ['/home/src/activity/index.ts', [4]],
    ['/home/node_modules/@moon/phases/index.js', [5]],
    ['/home/node_modules/chart/index.js', []],
    ['/home/node_modules/tides/index.js', []],
  ]);

  const added = listWhatDomainsAdd(readModules(file)).map(({ owner, brings }) => [
    owner,
    brings.map((part) => part.owner),
  ]);
  // Without sleep, only modules 0, 2 and 4 are reached, so 1, 3 and 5 go with it; `chart` stays,
  // because activity imports it too.
  expect(added).toEqual([
    ['src/sleep', ['@moon/phases', 'tides']],
    ['src/activity', []],
  ]);
});
