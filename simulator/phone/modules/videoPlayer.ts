import type { VideoPlayerModule } from '#native';

import { createSystemPrompt } from '../bridge/createSystemPrompt';
import { simulateModule } from '../bridge/simulateModule';
import { loadClip } from './video/loadMedia';

const player = createSystemPrompt<string, 'close'>('videoPlayer');

simulateModule<VideoPlayerModule>('VideoPlayer', {
  async showFullscreenVideo(source) {
    await player.ask(source);
  },
});

/** The phone's own player, over the whole screen. Its question is the address of the video. */
export const videoPlayer = { ...player.controls, load: loadClip };
