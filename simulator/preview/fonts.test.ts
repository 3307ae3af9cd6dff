import { existsSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';

import { expect, test } from 'vitest';

import { fontsV2 } from '#ui/tokens';

import { assets } from '../../react-native.config.js';

const faces = new Set(Object.values(fontsV2).flatMap((family) => Object.values(family)));

test('the preview loads the faces that the tokens name', () => {
  const css = readFileSync('simulator/preview/fonts.css', 'utf8');

  expect(new Set(css.match(/(?<=font-family: )\w+/g))).toEqual(faces);
});

test('a phone build links the faces that the tokens name', () => {
  expect(new Set(assets.map((file) => basename(file, '.ttf')))).toEqual(faces);
  expect(assets.filter((file) => !existsSync(file))).toEqual([]);
});
