import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate, usePageHandle, usePageParams } from '#core/navigation';
import { dispatch, useStoreSelector } from '#core/store';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { toastApi } from '#ui/toasts';
import { rivuzeSpacing } from '#ui/tokens';

import { useIsBandWithoutVoice } from '../../data/band';
import { deleteVoiceProfileFromStorage } from '../../data/profile';
import { createButtonConfig, ToneGenericDoubleStackBottomSheet } from '../../parts';
import { VbmVoiceProfile } from '../../pictures';
import { FTUEViewState } from '../../screens/landing';
import { loadToneHistory } from '../../start/startTone';
import { verrinDomainActionCreators } from '../../store';
import { vbmL10n } from '../../strings';
import { EnrollmentStatusUnknown, SetUpLaterButton, VBMReEnrollmentHeader } from '../shared';

const { getString } = vbmL10n;

function VoiceProfile() {
  const isBandWithoutVoice = useIsBandWithoutVoice();
  const [isAsking, setIsAsking] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);

  async function deleteProfile() {
    setIsAsking(false);
    setIsDeleting(true);
    const isGone = await deleteVoiceProfileFromStorage();
    // The person may have had their first conversations since the start.
    if (isGone) void loadToneHistory();
    setIsDeleting(false);
    toastApi.showToast({
      toastID: 'vbm-voice-id-deletion',
      toastCategory: 'vbm',
      toastType: isGone ? 'success' : 'error',
      text: getString(isGone ? 'enrollment_voice_id_deleted' : 'enrollment_voice_id_delete_failed'),
    });
  }

  return (
    <View style={styles.content}>
      <View style={styles.middle}>
        <VbmVoiceProfile />
      </View>
      <RivuzeText>{getString('enrollment_voice_id_active_description')}</RivuzeText>
      {isBandWithoutVoice && (
        <RivuzeText role="alert">{getString('band_without_voice')}</RivuzeText>
      )}
      <RivuzeButtonTextStandard
        title={getString('enrollment_voice_id_delete')}
        testID="vbm-delete-voice-id"
        disabled={isDeleting}
        onPress={() => setIsAsking(true)}
      />
      <ToneGenericDoubleStackBottomSheet
        visible={isAsking}
        headerTitle={getString('enrollment_voice_id_delete_question')}
        bodyText={getString('enrollment_voice_id_delete_description')}
        confirmButtonConfig={createButtonConfig(
          commonStrings.getString('delete'),
          () => void deleteProfile(),
          'vbm-delete-voice-id-confirm',
        )}
        cancelButtonConfig={createButtonConfig(
          commonStrings.getString('cancel'),
          () => setIsAsking(false),
          'vbm-delete-voice-id-cancel',
        )}
      />
    </View>
  );
}

/** The new enrollment of a person who has had a voice profile. It doesn't explain tone again. */
function NewEnrolment() {
  const { goBack } = usePageHandle();

  return (
    <View style={styles.content}>
      <VBMReEnrollmentHeader
        title={getString('enrollment_reenroll_title')}
        description={getString('enrollment_reenroll_description')}
      >
        <SetUpLaterButton onPress={goBack} />
      </VBMReEnrollmentHeader>
      <View style={styles.middle}>
        <VbmVoiceProfile />
      </View>
      <RivuzeButtonTextStandard
        title={getString('enrollment_reenroll_button')}
        testID="vbm-re-enroll-button"
        onPress={() => navigate('VbmOobe')}
      />
      <View style={styles.middle}>
        <RivuzeLinkButton
          text={getString('enrollment_interstitial_learn_more')}
          onPress={() => navigate('VBMScoreMetricDetailPage')}
        />
      </View>
    </View>
  );
}

/** Shows the person's voice profile, or how to create one. */
export default function VBMReEnrollmentPage() {
  const { enrollmentStatus, hasVbmSessions } = usePageParams<'VBMReEnrollmentPage'>();
  // The store's status is newer than the page's parameters.
  const isEnrolled =
    useStoreSelector(({ verrinDomain }) => verrinDomain?.enrollment.enrollmentStatus) ??
    enrollmentStatus;
  const hasSessions =
    useStoreSelector(({ verrinDomain }) => verrinDomain?.sessionHistoryState.hasHistoricalData) ??
    hasVbmSessions;

  const isFromSettings = enrollmentStatus === undefined;
  useEffect(() => {
    if (isFromSettings) dispatch(verrinDomainActionCreators.setEnrollmentOrigin('Settings'));
  }, [isFromSettings]);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('enrollment_voice_id_active_title')}>
      {isEnrolled === undefined && <EnrollmentStatusUnknown />}
      {isEnrolled === true && <VoiceProfile />}
      {isEnrolled === false && (hasSessions ? <NewEnrolment /> : <FTUEViewState />)}
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
  middle: { alignItems: 'center' },
});
