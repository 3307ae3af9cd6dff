/*
 * Offers a button that schedules all sessions for upload and then confirms this with an alert.
 * Builds for the store render nothing in its place.
 */
import { Alert, StyleSheet, View } from 'react-native';

import { isStoreBuild } from '#platform/utilities';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { rivuzeColors, rivuzeSpacing } from '#ui/tokens';

import { scheduleUploadOfAllSessions } from '../../data/sessions';
import { vbmDomainLogEvent } from '../../features';
import { vbmL10n } from '../../strings';
import { attemptAloud } from '../attempt';

const { getString } = vbmL10n;

async function uploadAll(): Promise<void> {
  // Not awaited, so the upload doesn't wait for the log event.
  void vbmDomainLogEvent({
    name: 'vbm_upload_sessions_button_press',
    attributes: {},
    metrics: {},
  });
  // Awaited before the alert, so a failure to schedule skips the confirmation. The alert follows
  // the scheduling, and doesn't tell that the uploads are finished.
  await scheduleUploadOfAllSessions();
  Alert.alert(
    getString('session_uploading_confirmation_title'),
    getString('session_uploading_confirmation_explanation'),
    [{ text: getString('session_uploading_confirmation_cta') }],
  );
}

/** Sends all conversations of this phone to the service, even those that it already has. */
export function UploadSessionsButton() {
  // Checked here and not by the page, so each page that uses the button gets the same rule.
  if (isStoreBuild()) return null;
  return (
    <View style={styles.area}>
      <RivuzeButtonTextStandard
        testID="upload-vbm-sessions"
        title={getString('session_upload_button_title')}
        onPress={() => attemptAloud(uploadAll)}
        buttonStyle={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { backgroundColor: rivuzeColors.coreWhite },
  button: { marginVertical: rivuzeSpacing.base, marginHorizontal: rivuzeSpacing.outsideGutter },
});
