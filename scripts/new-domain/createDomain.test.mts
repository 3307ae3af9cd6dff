/*
 * Makes domains from the real template in temporary source folders, and checks the names, the page
 * names and the format of the result. Names that are malformed or taken must be refused, the
 * latter before anything is written.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { expect, test } from 'vitest';

import { projectRoot } from '../../tooling/browser/resolution.mts';
import { runTool } from '../shared/runTool.mts';
import { temporaryProject } from '../shared/temporaryProject.mts';
import { createDomain } from './createDomain.mts';
import { spellingsOf } from './spellingsOf.mts';

/**
 * The domain and the manifest in the registry have different names on purpose, so each of the two
 * can be found taken without the other.
 */
function sourceFolder() {
  return temporaryProject({
    'app/registry.ts': 'const storeRegistry = { bandDevicesDomain: devicesManifest };',
    'sleep/index.ts': '',
  });
}

/**
 * Finds each word that is followed by `: {` and then `screen` on a later line or after a space,
 * which is how the manifest lists its pages.
 */
function pageNamesIn(domain: string) {
  return readFileSync(join(domain, 'manifest.ts'), 'utf8').match(/\w+(?=: \{\s+screen)/g) ?? [];
}

test('a new domain has its own name in every case', async () => {
  const source = sourceFolder();
  await createDomain(source, spellingsOf('blood-pressure'));

  const domain = join(source, 'blood-pressure');
  const files = readdirSync(domain, { recursive: true, encoding: 'utf8' }).filter((path) =>
    /\.tsx?$/.test(path),
  );
  const text = files.map((path) => readFileSync(join(domain, path), 'utf8')).join('\n');

  expect(files).toContain('hello/BloodPressureHelloWorld.tsx');
  expect(text).toContain("name: 'BloodPressure'");
  expect(text).toContain("domainFieldName: 'bloodPressureDomain'");
  expect(text).toContain("'SET_BLOOD_PRESSURE_EXAMPLE_ATTRIBUTE_A'");
  expect(text).toContain("import('#ui/pages')).PageWithoutProps");
  // File names are searched together with the contents, in any case, so a spelling that the
  // renaming missed shows up here.
  expect(files.join() + text).not.toMatch(/ulvet/i);

  const templatePages = new Set(pageNamesIn(join(projectRoot, 'src/ulvet')));
  expect(pageNamesIn(domain)).toContain('BloodPressureHelloWorld');
  // Page names are global, so the copy may share none with the template.
  expect(pageNamesIn(domain).filter((page) => templatePages.has(page))).toEqual([]);

  const format = await runTool('oxfmt', ['--config=.oxfmtrc.json', '--check', domain]);
  expect(format).toMatchObject({ succeeded: true });
});

// Each breaks the pattern in its own way: for example, `blood-` has nothing after its hyphen, and
// `2-sleep` begins with a digit.
test.each(['', 'BloodPressure', 'blood_pressure', 'blood-', '2-sleep', '../sleep', 'home/feed'])(
  '"%s" is no name',
  (name) => {
    expect(() => spellingsOf(name)).toThrow('is no name for a domain');
  },
);

// `devices` doesn't collide with `bandDevicesDomain`, because the search is for whole words in
// exact case. Only `devicesManifest` stops it.
test.each([
  ['sleep', 'src/sleep exists already.'],
  ['band-devices', 'The registry has a bandDevicesDomain already.'],
  ['devices', 'The registry has a devicesManifest already.'],
])('"%s" is taken, and nothing is written', async (name, problem) => {
  const source = sourceFolder();
  // The listing is compared before and after, since a refusal must leave no half-made folder
  // behind.
  const before = readdirSync(source, { recursive: true });

  await expect(createDomain(source, spellingsOf(name))).rejects.toThrow(problem);

  expect(readdirSync(source, { recursive: true })).toEqual(before);
});
