/*
 * Turns the page's params into a player with a heading, and asks for a vote when the playlist has
 * ended. The exported page only reads the params, while `Single` holds the state that belongs to
 * one piece. The end of the playlist calls `onRequestShow`, which makes the sheet in `modal`
 * visible.
 */
import { StyleSheet } from 'react-native';

import { usePageParams } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { MediaPlayer } from './MediaPlayer';
import type { SleepSingle } from './SleepSingle';
import { SleepSinglesCompletionModal } from './SleepSinglesCompletionModal';

function Single({ single }: { single: SleepSingle }) {
  // `modal` has to be rendered below even while it is hidden, or `onRequestShow` would have
  // nothing to show.
  const { onRequestShow, modal } = SleepSinglesCompletionModal.useModal(single);
  // Only the first entry gives the heading; an empty playlist, or a title that is missing or
  // empty, leaves it out.
  const title = single.playlist[0]?.title;

  return (
    <RivuzeNavigationScrollingChildPage title={single.singlesType}>
      <MediaPlayer
        playlist={single.playlist}
        contentId={single.contentId}
        contentType={single.contentType}
        audioMode={single.audioMode}
        isCastingEnabled={single.isCastingEnabled}
        onPlayerComplete={onRequestShow}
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

/** Plays a sound, a story or a video, and asks in the end how it was. */
export default function SinglesStaticInProgressPage() {
  const single = usePageParams<'SinglesStaticInProgressPage'>();
  // Another piece starts from its beginning, also when the page is already open.
  return <Single key={single.contentId} single={single} />;
}

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.h3,
    margin: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brandText,
  },
});
