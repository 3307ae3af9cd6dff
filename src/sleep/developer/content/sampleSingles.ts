import { DateTime } from 'luxon';

import { buildSettings } from '#platform/utilities';

import type { SleepSingle } from '../../content/SleepSingle';

const SAMPLES = {
  Sounds: { title: 'By the sea', file: 'sleepExampleSound' },
  Video: { title: 'Moonrise', file: 'sleepExampleVideo' },
} as const;

export type SampleType = keyof typeof SAMPLES;

/** A piece of content as a page of the programs would hand it over. */
export function createSampleSingle(singlesType: SampleType): SleepSingle {
  const { title, file } = SAMPLES[singlesType];
  const now = DateTime.now();
  const heroImageUrl = buildSettings.get('sleepExamplePicture');

  return {
    contentId: file,
    contentType: 'SleepSingle',
    playlist: [{ mediaId: file, title, file: buildSettings.get(file), image: heroImageUrl }],
    audioMode: 'ExclusivePlayback',
    isCastingEnabled: singlesType === 'Video',
    singlesType,
    heroImageUrl,
    badgeCount: 1,
    detailPageType: 'SLEEP_SINGLE',
    createHealthSessionRequest: {
      contentId: file,
      contentVersion: '1',
      contentType: 'SLEEP_SINGLE',
      userTimeZone: now.zoneName,
      startDateTime: now.toUTC().toISO(),
    },
  };
}
