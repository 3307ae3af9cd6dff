import { nativeModule } from '../nativeModule';

/** The phone's own video player, which covers the application. */
export interface VideoPlayerModule {
  /** Plays a video from an address. Settles when the player is closed. */
  showFullscreenVideo(source: string): Promise<void>;
}

export const VideoPlayer = nativeModule<VideoPlayerModule>('VideoPlayer');
