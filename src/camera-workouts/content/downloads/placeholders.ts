import { v4 as uuid } from 'uuid';

import type { CatalogVideo } from '#camera-workouts/slice';

const PLACEHOLDER_PREFIX = 'PLACEHOLDER_MEDIAID_';

export const isPlaceholderMediaId = (mediaId: string): boolean =>
  mediaId.startsWith(PLACEHOLDER_PREFIX);

/** No two clips that are missing share one, so each has its own place in a workout. */
export const randomPlaceholderMediaId = (): string => `${PLACEHOLDER_PREFIX}${uuid()}`;

/** What plays in the place of a clip that the collection lacks. */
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
