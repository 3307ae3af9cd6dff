import type { TwirlExposureAdjustment, TwirlVideo } from '#native';
import { deleteFile } from '#native/files';
import { record } from '#platform/metrics';
import { isStoreBuild } from '#platform/utilities';

import type { CaptureState } from '../machine/CaptureState';
import type { RecordedVideo, VbcClient } from '../session';
import type { CaptureLog } from './captureLog';
import { isIosSimulator } from './isIosSimulator';

const FILM_NAMES = { preTwirl: 'PreTwirl', twirl: 'Twirl' } as const;

function count(source: string, value: number) {
  record({ type: 'Counter', source, name: 'Count', value });
}

const describeAlgorithm = ({ sessionMetadata }: TwirlVideo) => ({
  ...sessionMetadata.algorithmMetadata,
  captureResultParams: sessionMetadata.captureResultParams,
});

/**
 * Hands a capture's films, and what the camera reports about them, to its session. A session that
 * has given up after the person has turned takes nothing, as it's about to be deleted. If it gave
 * up earlier, it takes no film.
 */
export function createFilmReports(
  client: VbcClient,
  { info, closeClientExperienceLog }: CaptureLog,
  hasGivenUp: () => boolean,
) {
  const recordedVideos = new Map<TwirlVideo['type'], TwirlVideo>();

  async function createAsset(type: TwirlVideo['type'], exposure?: TwirlExposureAdjustment) {
    const video = recordedVideos.get(type);
    if (!video?.uri) return undefined;
    const recorded: RecordedVideo = {
      ...video,
      uri: video.uri,
      sessionMetadata: {
        ...video.sessionMetadata,
        ...(exposure && {
          exposureAdjustmentSuccess: exposure.adjusted,
          exposureAdjustmentPoint: exposure.adjustmentPoint,
          exposureAdjustmentTimes: exposure.exposureAdjustmentTimes,
        }),
      },
    };
    return client.createVideoAsset(`${type}.mp4`, recorded);
  }

  async function sendLog() {
    const metadata = [...recordedVideos].map(([type, film]) => [type, film.sessionMetadata]);
    await client.uploadCaptureLogs(
      await closeClientExperienceLog(),
      JSON.stringify(Object.fromEntries(metadata)),
    );
  }

  async function patchMetadata(preTwirl: TwirlVideo) {
    const twirl = recordedVideos.get('twirl');
    const assets = await client.createCaptureMetadataAssets({
      preTwirlAlgorithmMetadata: describeAlgorithm(preTwirl),
      twirlAlgorithmMetadata: twirl && describeAlgorithm(twirl),
    });
    await client.patchVBC(assets);
  }

  async function patchFilms(exposure?: TwirlExposureAdjustment) {
    info('Uploading video(s)');
    const preTwirlVideo = await createAsset('preTwirl', exposure);
    const twirlVideo = await createAsset('twirl', exposure);
    if (preTwirlVideo ?? twirlVideo) await client.patchVBC({ preTwirlVideo, twirlVideo });
  }

  async function deleteFilms() {
    if (isIosSimulator()) return;
    for (const { uri } of recordedVideos.values()) {
      if (uri) await deleteFile(uri);
    }
  }

  /** Sends what is known of the films. Without a turn, there is no second film. */
  async function patchVideos(hasTurnBegun: boolean, exposure?: TwirlExposureAdjustment) {
    const preTwirl = recordedVideos.get('preTwirl');
    if (!preTwirl || (hasTurnBegun && !recordedVideos.has('twirl'))) return;
    try {
      await sendLog();
      if (!(hasTurnBegun && hasGivenUp())) await patchMetadata(preTwirl);
      if (!hasGivenUp() && !isStoreBuild()) await patchFilms(exposure);
    } finally {
      await deleteFilms();
    }
  }

  return {
    /** Saves a film. Settles when the film is no longer needed. */
    async saveVideo(
      video: TwirlVideo,
      { hasTurnBegun, exposureAdjustment }: CaptureState,
    ): Promise<void> {
      const { frameCount, processedFrames } = video.sessionMetadata.processingMetadata;
      count(`vbcProcessedFrames${FILM_NAMES[video.type]}`, processedFrames.length);
      count(`vbcFrameCount${FILM_NAMES[video.type]}`, frameCount);

      recordedVideos.set(video.type, video);
      await patchVideos(hasTurnBegun, exposureAdjustment);
    },
  };
}
