import { exclusiveAudioRequest, isAndroid, mixinAudioRequest, setRivuzeAudio } from '#native';
import { describeError } from '#platform/utilities';

import { AudioMode } from '../MediaPlayerProps';
import { cloudLog } from '../monitoring';

/** Requests the mode for other applications' sound. The clip plays even if the phone refuses. */
export function requestAudio(mode: string | undefined): void {
  const mixes = mode === AudioMode.MixinPlayback;
  if (!mixes && mode !== AudioMode.ExclusivePlayback) {
    cloudLog.error(
      `RivuzeSHJWMediaPlayer Encountered undefined or unsupported audio mode: ${mode}, will use ExclusivePlayback as default.`,
    );
  }
  // Android mixes sounds by default.
  if (mixes && isAndroid()) return;

  try {
    setRivuzeAudio(mixes ? mixinAudioRequest : exclusiveAudioRequest);
  } catch (error) {
    cloudLog.error(`The audio request failed: ${describeError(error)}`);
  }
}
