/*
 * Checks `LabImage`, the program sort functions, `isImageSvg` and the imports of four rooms. The
 * first test renders into a DOM, the next two call plain functions, and the last looks at which
 * rooms an import loads.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import type { CollectionType } from '#platform/catalog';
import { mediaAddresses } from '#simulator/cloud';
import { roomsLoadedBy } from '#simulator/testing';

import { LabImage } from './LabImage';
import type { ProgramComponents } from './records';
import {
  autoAdherenceLastSortFnForProgramComponents,
  getSafeCatalogComparisonWrapperForProgramComponents,
  idAlphabeticSortFnForProgramComponents,
} from './sortOrders';
import { isImageSvg } from './texts';

test('a picture keeps its place while its address isn’t known', () => {
  const size = { width: 40, height: 30, testID: 'picture' };
  const style = () => screen.getByTestId('picture').style;
  const { rerender } = render(<LabImage {...size} src={undefined} />);
  expect(style()).toMatchObject({ width: '40px', height: '30px' });

  rerender(<LabImage {...size} src={mediaAddresses.picture('walk')} />);
  expect(style()).toMatchObject({ width: '40px', height: '30px' });
});

test('programs that somebody answers come first, then by their ids', () => {
  const program = (
    contentId: string,
    collectionType: CollectionType,
    revisionId = '1',
  ): ProgramComponents => ({
    contentId,
    revisionId,
    collectionType,
    contentTitle: '',
    domain: 'SLEEP',
    duration: { value: 1, unit: 'WEEK', description: '' },
    adherencePrompt: '',
    provider: { name: '' },
    primaryMetrics: [],
    secondaryMetrics: [],
    isExperimentNew: false,
  });
  const programs = [
    program('b', 'AUTO'),
    program('C', 'BOOLEAN'),
    program('a', 'MEDIA', '2'),
    program('a', 'MEDIA'),
    program('b', 'QUANTITY'),
  ];
  // The comparators are asked in turn, and a later one decides only when the earlier ones tie.
  const compare = getSafeCatalogComparisonWrapperForProgramComponents([
    autoAdherenceLastSortFnForProgramComponents,
    idAlphabeticSortFnForProgramComponents,
  ]);

  // BOOLEAN and QUANTITY form the first group, MEDIA and AUTO the second. "b" before "C" shows
  // that case doesn't count, and a1 before a2, which reverses the input, that the revision breaks
  // ties.
  expect(
    programs.toSorted(compare).map(({ contentId, revisionId }) => contentId + revisionId),
  ).toEqual(['b1', 'C1', 'a1', 'a2', 'b1']);
  // Called directly because `toSorted` never hands undefined elements to its comparator.
  expect(compare(undefined, programs[0])).toBeLessThan(0);
  expect(compare(programs[0], undefined)).toBeGreaterThan(0);
});

// Only the last extension before the query counts, and in lower case. A bare "svg" passes too.
test.each([
  ['svg', true],
  ['https://media.invalid/walk.svg?signature=a.b', true],
  ['walk.SVG', false],
  ['walk.svg.png', false],
  ['', false],
])('whether "%s" is a drawing: %s', (name, isDrawing) => expect(isImageSvg(name)).toBe(isDrawing));

test.each([
  '#programs',
  '#programs/base',
  '#programs/health-sessions',
  '#programs/session-rating',
] as const)('%s, which other domains import, loads no data and no cards', (room) => {
  const rooms = roomsLoadedBy(room).filter((loaded) => loaded.startsWith('#programs/'));
  // The loaded rooms are the expected subset here, so loading fewer than these two also passes,
  // while any other programs room fails.
  expect(['#programs/base', '#programs/pictures']).toEqual(expect.arrayContaining(rooms));
});
