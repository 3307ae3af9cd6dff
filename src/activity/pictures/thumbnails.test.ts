/*
 * Checks, for both grounds, which workouts fall back to the generic picture.
 */
import { expect, test } from 'vitest';

import { mapSessionSubtypeToDarkThumbnail, mapSessionSubtypeToThumbnail } from './index';

test.each([mapSessionSubtypeToThumbnail, mapSessionSubtypeToDarkThumbnail])(
  'what the band could not tell, and what has no shape, gets the generic picture',
  (pictureOf) => {
    // The comparisons are by identity, which works because a shape and ground share one component
    // however often it's asked for.
    const generic = pictureOf(null);

    expect(pictureOf('Other', 'Automatic')).toBe(generic);
    expect(pictureOf('Other', 'EditedAutomatic')).toBe(generic);
    expect(pictureOf('Fencing', 'Manual')).toBe(generic);
    expect(pictureOf('Other', 'Manual')).not.toBe(generic);
    expect(pictureOf('Running', 'Automatic')).not.toBe(generic);
  },
);
