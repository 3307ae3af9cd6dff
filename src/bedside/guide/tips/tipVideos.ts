import { bedsideLocalization } from '#bedside/strings';
import type { FilmName } from '#native';
import { MediaMetadataClient } from '#platform/media-metadata';
import { buildSettings, cache, THIRTY_MINUTES_MS } from '#platform/utilities';

type TitleKey = `tips_and_tricks_video_title_${1 | 2 | 3 | 4 | 5 | 6}`;

export interface TipVideo {
  index: string;
  title: string;
  /** The asset id in the media metadata service. */
  readonly assetId: string;
}

/** Creates a video's entry. Its id is a build setting, which is read only when it's used. */
function tipVideo(index: string, title: TitleKey, film: FilmName): TipVideo {
  return {
    index,
    title: bedsideLocalization.getString(title),
    get assetId() {
      return buildSettings.get(`mediaMetadataAsset${film}`);
    },
  };
}

/** The videos, in the order of the page. */
export const nocturoTipsAndTricksVideosData: readonly TipVideo[] = [
  tipVideo('1', 'tips_and_tricks_video_title_1', 'BedsidePlace'),
  tipVideo('2', 'tips_and_tricks_video_title_2', 'BedsideWakeUpLight'),
  tipVideo('3', 'tips_and_tricks_video_title_3', 'BedsideSmartAlarm'),
  tipVideo('4', 'tips_and_tricks_video_title_4', 'BedsideSunsetLight'),
  tipVideo('5', 'tips_and_tricks_video_title_5', 'BedsideSayra'),
  tipVideo('6', 'tips_and_tricks_video_title_6', 'BedsideNights'),
];

/** Loads the videos' addresses by their ids. One request is enough for all six. */
export const [cachedNocturoTipsAndTricksVideoAssets] = cache(
  () =>
    MediaMetadataClient.getVideoMetadataMapForAssetIds(
      nocturoTipsAndTricksVideosData.map(({ assetId }) => assetId),
    ),
  THIRTY_MINUTES_MS,
);
