import { nativeModule } from '../nativeModule';

/** The phone's own player, which covers the application. */
export interface VideoPlayerModule {
  /** Takes the address of a video, and settles once the player is closed. */
  showFullscreenVideo(source: string): Promise<void>;
}

export const VideoPlayer = nativeModule<VideoPlayerModule>('VideoPlayer');
