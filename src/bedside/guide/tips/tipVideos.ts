import { bedsideLocalization } from '#bedside/strings';
import type { FilmName } from '#native';
import { MediaMetadataClient } from '#platform/media-metadata';
import { buildSettings, cache, THIRTY_MINUTES_MS } from '#platform/utilities';

type TitleKey = `tips_and_tricks_video_title_${1 | 2 | 3 | 4 | 5 | 6}`;

export interface TipVideo {
  index: string;
  title: string;
  /** Of the media metadata service. */
  readonly assetId: string;
}

/** A video's id is a setting of the build, and is asked for only when it's used. */
function tipVideo(index: string, title: TitleKey, film: FilmName): TipVideo {
  return {
    index,
    title: bedsideLocalization.getString(title),
    get assetId() {
      return buildSettings.get(`mediaMetadataAsset${film}`);
    },
  };
}

/** In the order of the page. */
export const nocturoTipsAndTricksVideosData: readonly TipVideo[] = [
  tipVideo('1', 'tips_and_tricks_video_title_1', 'BedsidePlace'),
  tipVideo('2', 'tips_and_tricks_video_title_2', 'BedsideWakeUpLight'),
  tipVideo('3', 'tips_and_tricks_video_title_3', 'BedsideSmartAlarm'),
  tipVideo('4', 'tips_and_tricks_video_title_4', 'BedsideSunsetLight'),
  tipVideo('5', 'tips_and_tricks_video_title_5', 'BedsideSayra'),
  tipVideo('6', 'tips_and_tricks_video_title_6', 'BedsideNights'),
];

/** Where the videos are, by their ids. One request serves all six. */
export const [cachedNocturoTipsAndTricksVideoAssets] = cache(
  () =>
    MediaMetadataClient.getVideoMetadataMapForAssetIds(
      nocturoTipsAndTricksVideosData.map(({ assetId }) => assetId),
    ),
  THIRTY_MINUTES_MS,
);
