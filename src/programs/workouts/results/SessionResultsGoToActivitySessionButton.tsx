import { navigate } from '#core/navigation';
import { getString, labPlatformDynamicLogEvent } from '#programs/base';
import { RivuzeLinkButton } from '#ui/second-generation';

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
  // Until the session is stored, there is no page to open.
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
    <RivuzeLinkButton
      isStacked
      size="small"
      accessibilityRole="link"
      text={getString('ridez_session_results_cta_link_activity')}
      disabled={!sessionId}
      onPress={open}
    />
  );
}
