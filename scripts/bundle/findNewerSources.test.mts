/*
 * Builds a small project with a hand-written source map and sets the files' times itself, so that
 * the outcome doesn't depend on when each file was written.
 */
import { utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { expect, test } from 'vitest';

import { temporaryProject } from '../shared/temporaryProject.mts';
import { findNewerSources } from './findNewerSources.mts';

test('finds what has changed or gone since the bundle was built, and nothing else', () => {
  const project = temporaryProject({ 'main.bundle': '', 'kept.ts': '', 'changed.ts': '' });
  const at = (file: string) => join(project, file);
  const bundled = ['__prelude__', at('kept.ts'), at('changed.ts'), at('gone.ts')];
  const sections = bundled.map((file, line) => ({ offset: { line }, map: { sources: [file] } }));
  writeFileSync(at('main.bundle.map'), JSON.stringify({ sections }));
  // The bundle dates from second 2, so the file of second 1 is older and that of second 3 newer;
  // `gone.ts` is never written.
  for (const [file, time] of Object.entries({ 'kept.ts': 1, 'main.bundle': 2, 'changed.ts': 3 })) {
    utimesSync(at(file), time, time);
  }

  expect(findNewerSources(at('main.bundle'))).toEqual([at('changed.ts'), at('gone.ts')]);
});
