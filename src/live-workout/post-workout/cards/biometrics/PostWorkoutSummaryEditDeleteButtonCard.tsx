import { StyleSheet, View } from 'react-native';

import { useManualActivityModal } from '#activity/sessions';
import { dropWaitingRecord, getActivityValues, useSessionChanges } from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';
import { RivuzeDefaultButton, RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SessionCardProps } from '../../SessionCardProps';
import { useWorkout } from '../../useWorkout';

const { getString } = liveWorkoutLocalization;

/** The buttons that open the form, and the question before a deletion. */
export default function PostWorkoutSummaryEditDeleteButtonCard({ sessionId }: SessionCardProps) {
  const { session } = useWorkout(sessionId);
  const values = getActivityValues(session);
  const form = useManualActivityModal(values, {
    onSaved: () => void dropWaitingRecord(sessionId),
  });
  const changes = useSessionChanges(session);

  if (session?.creationType === 'External') {
    return (
      <View style={styles.card}>
        <RivuzeText style={styles.note}>
          {getString('post_workout_summary_edit_alternative')}
        </RivuzeText>
      </View>
    );
  }

  return (
    <View style={styles.card}>
      <RivuzeDefaultButton
        title={getString('post_workout_summary_edit_button')}
        // Without the workout's values, the form would add a new one.
        disabled={!values || changes.isSavingToTELVO}
        onPress={form.toggleCreateOrUpdateActivityModalVisible}
      />
      <RivuzeLinkButton
        text={getString('post_workout_summary_delete')}
        disabled={!values || changes.isSavingToTELVO}
        onPress={changes.toggleDeleteActivityModalVisible}
        containerStyle={styles.link}
      />
      {form.renderCreateOrUpdateActivityModal()}
      {changes.renderDeleteActivityBottomSheet()}
      <RivuzeLoadingSpinnerModal visible={changes.isSavingToTELVO} opaque />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: rivuzeSpacing.medium,
    padding: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  note: { ...rivuzeFontsV2.base, textAlign: 'center', color: rivuzeColorsV2.core700 },
  link: { alignSelf: 'center' },
});
