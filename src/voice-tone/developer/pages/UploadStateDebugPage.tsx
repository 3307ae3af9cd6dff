/*
 * Puts the upload state of three known conversation ids next to the state expected for each, so
 * that they can be compared by eye. Nothing is checked or created here: the ids are handed to the
 * state component, and the labels are fixed text.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { SessionUploadState } from '../../screens/conversations';

/** The ids of the conversations that the phone's store needs to show each state. */
const SESSIONS = {
  testSessionWillGetDeleted: 'Should get deleted',
  testUploadingSession: 'Should be uploading',
  testUploadedSession: 'Should be uploaded',
};

export default function UploadStateDebugPage() {
  return (
    <RivuzeDeveloperPage title="Upload states">
      {Object.entries(SESSIONS).map(([sessionId, expectation]) => (
        <View key={sessionId} style={styles.pair}>
          <RivuzeText style={styles.label}>{expectation}</RivuzeText>
          <SessionUploadState sessionId={sessionId} />
        </View>
      ))}
    </RivuzeDeveloperPage>
  );
}

const styles = StyleSheet.create({
  pair: { alignItems: 'center' },
  label: rivuzeFontsV2.h5,
});
