/*
 * Reads the application's sources as text, gathers the names they import from `graphql` and looks
 * for them among the exports of the phone's own module. Tests, fixtures and type imports are left
 * out.
 */
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { expect, test } from 'vitest';

import { projectRoot } from '../../tooling/browser/resolution.mts';
import * as phoneLibrary from '../../tooling/phone/graphql.js';

const SOURCES = path.join(projectRoot, 'src');

test("the phone's bundles have all of `graphql` that the application takes", () => {
  const taken = readdirSync(SOURCES, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.(test|fixtures)\./.test(file))
    .map((file) => readFileSync(path.join(SOURCES, file), 'utf8'))
    .flatMap((source) => [...source.matchAll(/import \{([^}]*)\} from 'graphql'/g)])
    .flatMap(([, list = '']) => list.split(',').map((name) => name.trim()))
    .filter((name) => name && !name.startsWith('type '));

  // An empty list would be contained in any other, so the comparison below would prove nothing.
  expect(taken).not.toEqual([]);
  expect(Object.keys(phoneLibrary)).toEqual(expect.arrayContaining(taken));
});
