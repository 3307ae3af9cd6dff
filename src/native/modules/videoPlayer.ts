import { nativeModule } from '../nativeModule';

/**
 * The phone's own video player, which covers the application. It's heard on an iPhone in silent mode
 * too.
 */
export interface VideoPlayerModule {
  /** Plays a video from an address. Settles when the player is closed. */
  showFullscreenVideo(source: string): Promise<void>;
}

export const VideoPlayer = nativeModule<VideoPlayerModule>('VideoPlayer');
