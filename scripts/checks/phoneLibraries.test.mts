import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { expect, test } from 'vitest';

import { projectRoot } from '../../tooling/browser/resolution.mts';

const read = (file: string) => readFileSync(path.join(projectRoot, file), 'utf8');

const namesIn = (list = '') =>
  list
    .split(',')
    .map((name) => name.trim())
    .filter((name) => name && !name.startsWith('type '));

test("the phone's bundles have all of `graphql` that the application takes", () => {
  const sources = readdirSync(path.join(projectRoot, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.(test|fixtures)\./.test(file))
    .map((file) => read(path.join('src', file)));
  const taken = sources.flatMap((source) =>
    [...source.matchAll(/import \{([^}]*)\} from 'graphql'/g)].flatMap(([, list]) => namesIn(list)),
  );
  const present = read('tooling/phone/graphql.js').matchAll(/export \{([^}]*)\}/g);

  expect(taken).not.toEqual([]);
  expect([...present].flatMap(([, list]) => namesIn(list))).toEqual(
    expect.arrayContaining([...new Set(taken)]),
  );
});
