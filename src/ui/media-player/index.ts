export { RivuzeJWMediaPlayer } from './player/RivuzeJWMediaPlayer';
export {
  AudioMode,
  JWPlayerState,
  type MediaPlayerHandle,
  type PlaylistItem,
} from './MediaPlayerProps';
export { PlayCircle } from './controls/PlayCircle';
export { PlayCover } from './controls/PlayCover';
export { usePlayerInFront } from './usePlayerInFront';
export { describeVideoError } from './describeVideoError';
export { playerInstanceManager } from './playback/PlayerInstanceManager';
export { RivuzeVideoPlayer, type RivuzeVideoPlayerHandle } from './RivuzeVideoPlayer';

export {
  forgetHeartbeat,
  getLastKnownEndTimeForLiveWorkoutPlaybackSession,
} from './heartbeat/heartbeat';
export { RecordLiveWorkoutHeartbeat } from './heartbeat/RecordLiveWorkoutHeartbeat';
