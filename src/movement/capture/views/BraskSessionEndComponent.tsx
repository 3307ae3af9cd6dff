import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIsAttended } from '#core/navigation';
import { ONE_SECOND_MS } from '#platform/utilities';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { spinnerAnimation as Spinner, successAnimation as Checkmark } from '#ui/icons';
import { ScrimDark } from '#ui/phone-level';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';
import type { SessionPhase } from '../flow';
import { useTimer } from '../levelling';

const { getString } = braskLocalization;

const FAREWELL_MS = 2 * ONE_SECOND_MS;

interface BraskSessionEndProps {
  uploadedVideoCount: number;
  totalVideoCount: number;
  sessionPhase: SessionPhase;
  isOnline: boolean;
  /** Called when the session has ended and the person has seen that. */
  onAnimationCompleted: () => void;
  /** Called when the person has confirmed that their films shouldn't be sent. */
  onDelete: () => void;
}

/** A button to delete the films, as leaving the page keeps them. */
function DeleteFilms({ onDelete }: Pick<BraskSessionEndProps, 'onDelete'>) {
  const [isAsking, setIsAsking] = useState(false);
  const keep = () => setIsAsking(false);

  return (
    <>
      <RivuzeButtonTextTransparent
        title={getString('session_end_delete')}
        textStyle={styles.link}
        onPress={() => setIsAsking(true)}
      />
      <RivuzeBottomSheetContent
        visible={isAsking}
        onCloseTouch={keep}
        headline={getString('session_end_delete_title')}
        ctaButtonText={getString('session_end_delete_confirm')}
        ctaButtonOnPress={onDelete}
        linkButtonText={getString('session_end_delete_cancel')}
        linkButtonOnPress={keep}
      >
        {getString('session_end_delete_text')}
      </RivuzeBottomSheetContent>
    </>
  );
}

/** Shows how far the films are after the last exercise, over the last guide video. */
export function BraskSessionEndComponent(props: BraskSessionEndProps) {
  const { uploadedVideoCount, totalVideoCount, sessionPhase, isOnline } = props;
  const isUploading = sessionPhase === 'running';
  const isEnded = sessionPhase === 'ended';
  const isAttended = useIsAttended();

  useTimer(isEnded && isAttended, FAREWELL_MS, props.onAnimationCompleted);

  function describeProgress(): string {
    if (isEnded) return getString('session_end_uploaded');
    if (!isOnline) return getString('session_end_waiting_for_network');
    return isUploading
      ? getString('session_end_uploading', {
          uploaded: uploadedVideoCount,
          total: totalVideoCount,
        })
      : getString('session_end_finishing');
  }

  return (
    <View style={StyleSheet.absoluteFill}>
      <View style={StyleSheet.absoluteFill}>
        <ScrimDark width="100%" height="100%" preserveAspectRatio="none" />
      </View>
      <View style={styles.column}>
        {isEnded ? (
          <Checkmark width={CHECKMARK_SIZE} height={CHECKMARK_SIZE} />
        ) : (
          <Spinner width={SPINNER_SIZE} color={rivuzeColorsV2.coreWhite} />
        )}
        <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
          {getString('session_end_title')}
        </RivuzeText>
        <RivuzeText aria-live="polite" style={styles.text}>
          {describeProgress()}
        </RivuzeText>
        {isUploading && isOnline && (
          <RivuzeText style={styles.text}>{getString('session_end_uploading_text')}</RivuzeText>
        )}
        {/* Hidden while another page is in front, as a sheet covers all pages. */}
        {isUploading && isAttended && <DeleteFilms onDelete={props.onDelete} />}
      </View>
    </View>
  );
}

const CHECKMARK_SIZE = 150;
const SPINNER_SIZE = 50;

const styles = StyleSheet.create({
  column: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.large,
  },
  title: { ...rivuzeFontsV2.h2, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
  link: { color: rivuzeColorsV2.coreWhite },
  text: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
});
