import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import { usePageParams } from '#core/navigation';
import type { MediaPlayerHandle } from '#ui/media-player';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { MediaPlayer } from './MediaPlayer';
import { SleepSinglesCompletionModal } from './SleepSinglesCompletionModal';

/** Plays a sound, a story or a video, and asks in the end how it was. */
export default function SinglesStaticInProgressPage() {
  const single = usePageParams<'SinglesStaticInProgressPage'>();
  const title = single.playlist[0]?.title;
  const player = useRef<MediaPlayerHandle>(null);
  const { onRequestShow, modal } = SleepSinglesCompletionModal.useModal(single);

  function finish() {
    // No sheet shows over a full screen.
    player.current?.setFullscreen(false);
    onRequestShow();
  }

  return (
    <RivuzeNavigationScrollingChildPage title={single.singlesType}>
      <MediaPlayer
        mediaPlayerRef={player}
        playlist={single.playlist}
        contentId={single.contentId}
        contentType={single.contentType}
        audioMode={single.audioMode}
        isCastingEnabled={single.isCastingEnabled}
        onPlayerComplete={finish}
      />
      {!!title && (
        <RivuzeText role="heading" style={styles.title}>
          {title}
        </RivuzeText>
      )}
      {modal}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.h3,
    margin: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brandText,
  },
});
