/*
 * Feeds findStowaways with small source maps of one source per section, and checks which files it
 * names and when it refuses to judge.
 */
import { expect, test } from 'vitest';

import { findStowaways } from './findStowaways.mts';

/**
 * The project's own path holds `simulator/`, which must not count: the patterns see only what
 * follows the project's folder.
 */
const PROJECT = '/home/simulator/orvel';

function mapOf(files: string[]) {
  const sources = ['__prelude__', ...files.map((file) => `${PROJECT}/${file}`)];
  const sections = sources.map((file, line) => ({ offset: { line }, map: { sources: [file] } }));
  return JSON.stringify({ sections });
}

test('finds the simulator, tests and browser variants, and nothing else', () => {
  const welcome = ['index.js', 'src/sleep/latest.ts', 'node_modules/video/simulator/detect.js'];
  const stowaways = [
    'simulator/phone/index.ts',
    'src/sleep/store.test.tsx',
    'src/sleep/nights.fixtures.ts',
    'src/native/device/connectToDevice.web.ts',
    'node_modules/video/Video.web.js',
  ];

  expect(findStowaways(mapOf(welcome), PROJECT)).toEqual([]);
  expect(findStowaways(mapOf([...welcome, ...stowaways]), PROJECT)).toEqual(stowaways);
});

// Neither map names `index.js` itself: `{}` has no sections, and the other's file becomes
// `elsewhere/index.js`.
test.for(['{}', mapOf(['elsewhere/index.js'])])('takes no proof from the map %s', (sourceMap) => {
  expect(() => findStowaways(sourceMap, PROJECT)).toThrow('proves nothing');
});
