import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    video: 'Video',
    play: 'Play',
    pause: 'Pause',
    play_title: 'Play "{title}"',
    pause_title: 'Pause "{title}"',
    play_again: 'Play again',
    position: 'Position',
    time: '{position} / {duration}',
    show_controls: 'Show controls',
    show_captions: 'Show captions',
    hide_captions: 'Hide captions',
    enter_fullscreen: 'Full screen',
    exit_fullscreen: 'Leave full screen',
    failed: "We couldn't play this video",
  },
});
