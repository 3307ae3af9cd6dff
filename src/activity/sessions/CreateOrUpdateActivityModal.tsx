/*
 * Puts the workout form in a full-screen modal, for a new workout or an existing one. The state
 * lives in the object from useSessionForm, which the rows, the pickers and the problem sheets all
 * receive, so they work on the same entries. The button saves through that object too, and it's
 * disabled under a spinner while a save is running.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { ActivityPicture } from '#ui/icons';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeFullScreenModal } from '#ui/sheets';
import { rivuzeSpacing } from '#ui/tokens';

import { ActivityOptions } from './form/ActivityOptions';
import { ProblemSheets } from './form/ProblemSheets';
import { useSessionForm, type SessionFormProps } from './form/useSessionForm';
import { Pickers } from './pickers/Pickers';

const { getString } = activityLocalization;

const PICTURE_HEIGHT = 150;

interface CreateOrUpdateActivityModalProps extends SessionFormProps {
  /** The height of the picture at the top. */
  height?: number;
}

/** Adds a workout that no device recorded, or corrects one. */
export function CreateOrUpdateActivityModal(props: CreateOrUpdateActivityModalProps) {
  const { isCreateActivity, height = PICTURE_HEIGHT } = props;
  // The hook runs whether or not the modal is visible, and it gets all of the modal's props.
  const form = useSessionForm(props);
  // This is both the key of the button's text and its test ID, so renaming the string changes the
  // ID as well.
  const button = isCreateActivity ? 'new_activity_add_button' : 'edit_activity_update_button';

  // Only the picture and the rows scroll. The button is outside the scroll view, so it stays in
  // reach on small screens.
  return (
    <RivuzeFullScreenModal
      visible={props.isVisible}
      title={getString(isCreateActivity ? 'new_activity_title' : 'edit_activity_title')}
      onCloseTouch={props.dismissModal}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <ActivityPicture height={height} style={styles.picture} />
        <ActivityOptions form={form} />
      </ScrollView>
      <RivuzeDefaultButton
        style="primary"
        title={getString(button)}
        testID={button}
        disabled={form.isSaving}
        onPress={form.save}
        containerStyle={styles.button}
      />
      <Pickers form={form} />
      <ProblemSheets form={form} isCreate={isCreateActivity} />
      <RivuzeLoadingSpinnerModal visible={form.isSaving} opaque />
    </RivuzeFullScreenModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
  picture: { alignSelf: 'center' },
  button: { marginHorizontal: rivuzeSpacing.outsideGutter, marginVertical: rivuzeSpacing.base },
});
