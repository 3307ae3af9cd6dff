import { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from '#movement/for-workouts';
import { describeError } from '#platform/utilities';

import { log } from '../../base/log';
import { createResultCache } from '../../base/resultCache';
import { storedSessionInit } from '../../base/storedValues';
import {
  convertAssetsToBraskVideos,
  fetchVideosByAssetIds,
  getItemById,
  type BraskVideo,
} from '../../services/catalog';
import { braskLocalization } from '../../strings';
import { getEducationIteration } from './educationRotation';

const { decorateAsync } = braskMetrics;
const { getString } = braskLocalization;

/** The catalog's group of educational exercises. It is the same in every build. */
const EDUCATION_ITEM_ID = '3f0dd53a-4875-4c56-94eb-df78439dd85b';
const RESULT = 'braskFeedEducationMediaFetchingResult';
const TITLES = [
  'feed_education_title_0',
  'feed_education_title_1',
  'feed_education_title_2',
  'feed_education_title_3',
] as const;

export interface BraskFeedEducationalData {
  iteration: number;
  title: string;
  /** Without a film, the card has pictures. */
  braskVideo?: BraskVideo;
  /** The film's index. */
  videoIndex: number;
}

const media = createResultCache<readonly BraskVideo[]>();

const fetchMedia = decorateAsync('braskFeedEducationalFetchMedia')(async (): Promise<
  readonly BraskVideo[]
> => {
  try {
    const [group] = await getItemById([EDUCATION_ITEM_ID], RESULT);
    const ids = group?.exercises.flatMap(({ captureVideo }) => captureVideo.id ?? []) ?? [];
    const videos = convertAssetsToBraskVideos(
      ids,
      await fetchVideosByAssetIds(ids),
      getString('feed_educational_video'),
    );
    braskMetrics.recordCounter('braskFeedEducationMediaFetchingServer', 'Count', 1);
    metricsRecordSuccess(RESULT);
    log.debug(`Education Feed Card - loaded from server ${videos.length}`);
    return videos;
  } catch (error) {
    log.error(
      `Education Feed Card - Handling an exception from getMedia function: ${describeError(error)}`,
    );
    metricsRecordFailure(RESULT);
    throw error;
  }
});

const getMedia = decorateAsync('braskFeedEducationalGetMedia')(() =>
  media.getValue('educationalFetchMedia', 'FastAndBackgroundUpdate', fetchMedia),
);

/**
 * Gives the card's content. Undefined when the person has seen it all. Rejects while nobody knows
 * which films there are.
 */
export const generateBraskFeedEducationalData = decorateAsync('generateBraskFeedEducationalData')(
  async (): Promise<BraskFeedEducationalData | undefined> => {
    const [videos, now] = await Promise.all([getMedia(), storedSessionInit.read()]);
    // The person has signed out or deleted their data meanwhile.
    if (now === null) return undefined;
    const iteration = await getEducationIteration(now, videos.length > 0);
    const title = TITLES[iteration ?? -1];
    if (iteration === undefined || !title) return undefined;

    const videoIndex = videos.length > 0 ? iteration % videos.length : 0;
    return { iteration, title: getString(title), braskVideo: videos[videoIndex], videoIndex };
  },
);
