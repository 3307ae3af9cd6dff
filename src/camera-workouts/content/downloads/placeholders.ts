import { v4 as uuid } from 'uuid';

import type { CatalogVideo } from '#camera-workouts/slice';

const PLACEHOLDER_PREFIX = 'PLACEHOLDER_MEDIAID_';

export const isPlaceholderMediaId = (mediaId: string): boolean =>
  mediaId.startsWith(PLACEHOLDER_PREFIX);

/**
 * Creates an id for a missing clip. Each is different, so that every clip has its own place in a
 * workout.
 */
export const randomPlaceholderMediaId = (): string => `${PLACEHOLDER_PREFIX}${uuid()}`;

/** The clip that plays if the collection doesn't have the right one. */
export const PLACEHOLDER_VIDEO: CatalogVideo = {
  actualName: '',
  descriptiveName: '',
  videoMediaId: 'orvel.media.workout.lena--placeholder-2s',
  videoM3UMediaId: null,
  videoFirstFrameMediaId: 'orvel.media.workout.lena--placeholder-first',
  exerciseTypeId: 'not_defined',
  instructor: 'Lena',
  videoType: 'placeholder',
  identifier: '0',
  variation: 'not_defined',
  angle: 'A',
  startAngle: 'A',
  endAngle: 'A',
};
