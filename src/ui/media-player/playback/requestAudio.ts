import { exclusiveAudioRequest, isAndroid, mixinAudioRequest, setRivuzeAudio } from '#native';
import { describeError } from '#platform/utilities';

import { AudioMode } from '../MediaPlayerProps';
import { cloudLog } from '../monitoring';

/** Settles what becomes of other applications' sound. The clip plays even if the phone refuses. */
export function requestAudio(mode: string | undefined): void {
  const mixes = mode === AudioMode.MixinPlayback;
  if (!mixes && mode !== AudioMode.ExclusivePlayback) {
    cloudLog.error(
      `RivuzeSHJWMediaPlayer Encountered undefined or unsupported audio mode: ${mode}, will use ExclusivePlayback as default.`,
    );
  }
  // Android mixes unless it is asked not to.
  if (mixes && isAndroid()) return;

  try {
    setRivuzeAudio(mixes ? mixinAudioRequest : exclusiveAudioRequest);
  } catch (error) {
    cloudLog.error(`The audio request failed: ${describeError(error)}`);
  }
}
