import { Pressable, StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { getString, labPlatformDynamicLogEvent } from '#programs/base';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import type { FinishedSession } from '../completion/FinishedSession';

interface SessionResultsGoToActivitySessionButtonProps {
  healthSession?: FinishedSession;
  onDismiss: () => void;
}

/** Leads to the page of the activity session that has recorded the workout. */
export function SessionResultsGoToActivitySessionButton({
  healthSession,
  onDismiss,
}: SessionResultsGoToActivitySessionButtonProps) {
  // Until the session is stored, there is no page to go to.
  const sessionId = healthSession?.instanceMetadata?.ACTIVITY_SESSION_ID;

  function open() {
    if (!sessionId) return;
    const { contentId, contentVersion, contentType } = healthSession;
    void labPlatformDynamicLogEvent('INTERACTION', {
      objectName: 'labs_workout_session_details_link',
      objectValue: '',
      contentId,
      contentVersionId: contentVersion,
      eventAction: 'TAP',
      objectType: 'BUTTON',
      contentType,
      domain: 'ACTIVITY',
    });
    onDismiss();
    navigate('ActivitySessionDetailsPage', { sessionId, sessionVersion: '' });
  }

  return (
    <Pressable
      role="link"
      disabled={!sessionId}
      onPress={open}
      style={[styles.link, !sessionId && styles.disabled]}
    >
      <RivuzeText style={styles.text}>
        {getString('ridez_session_results_cta_link_activity')}
      </RivuzeText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignItems: 'center', justifyContent: 'center', minHeight: minTouchSize },
  disabled: { opacity: 0.44 },
  text: {
    ...rivuzeFontsV2.capsSmall,
    color: rivuzeColorsV2.brand600,
    textAlign: 'center',
  },
});
