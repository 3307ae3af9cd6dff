/*
 * Compares the font faces that the tokens name with those that the preview's stylesheet and a
 * phone build supply.
 */
import { existsSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';

import { Platform } from 'react-native';
import { expect, test, vi } from 'vitest';

import { launch } from '#simulator/testing';
import { fontsV2 } from '#ui/tokens';

import { assets } from '../../react-native.config.js';
import { readFaceName } from '../../scripts/shared/readFaceName.mts';

/**
 * As a set, so a face that several styles share counts once and order does not matter.
 */
const listFaces = (fonts: typeof fontsV2) =>
  new Set(Object.values(fonts).flatMap((family) => Object.values(family)));
const faces = listFaces(fontsV2);

test('the preview loads the faces that the tokens name', () => {
  const css = readFileSync('simulator/preview/fonts.css', 'utf8');

  expect(new Set(css.match(/(?<=font-family: )\w+/g))).toEqual(faces);
});

test('a phone build links the faces that the tokens name', () => {
  expect(new Set(assets.map((file) => basename(file, '.ttf')))).toEqual(faces);
  // Matching names prove nothing about the files, so this checks that each one exists.
  expect(assets.filter((file) => !existsSync(file))).toEqual([]);
});

test('on iOS each face goes by the name inside its file', async () => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios');
  // Loads the tokens anew, because the ones imported above were evaluated before the platform was
  // changed.
  const tokens = await launch(() => import('#ui/tokens'));

  expect(listFaces(tokens.fontsV2)).toEqual(new Set(assets.map(readFaceName)));
});
