/*
 * Sends the draft when pressed, and holds the sheets that show how the request is going. The page
 * owns the draft; this component only reads it and hands a function that saves it to the session,
 * whose state then drives the sheets.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization } from '../../strings';
import { saveEditableSleepSessionResult, type SleepSessionEdit } from '../session/editSleepSession';
import { SleepEditSessionSheets } from '../session/SleepEditSessionSheets';
import { useSleepEditSession } from '../session/useSleepEditSession';

interface SleepEditSessionSaveButtonProps {
  edit: SleepSessionEdit;
  workflowInstanceId: string;
  dismissModal: () => void;
}

export function SleepEditSessionSaveButton(props: SleepEditSessionSaveButtonProps) {
  const { edit } = props;
  const session = useSleepEditSession(props.workflowInstanceId, props.dismissModal);
  // Handed over as a function, so that the request starts when the session calls it and can be
  // started anew. It closes over the `edit` of the render that was pressed, so later changes don't
  // alter it.
  const sendSaveSleepEditSession = () => session.send(() => saveEditableSleepSessionResult(edit));

  // Luxon times compare by their milliseconds here. A night from 23:00 to 23:00 is refused, as is
  // one that ends before it starts.
  return (
    <View style={styles.container}>
      <RivuzeButtonTextStandard
        title={sleepLocalization.getString('sleep_edit_session_page_save_button')}
        testID="sleep-edit-session-save-button-component"
        disabled={edit.endTime <= edit.startTime}
        onPress={() => void sendSaveSleepEditSession()}
      />
      <SleepEditSessionSheets editType="save" session={session} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginVertical: rivuzeSpacing.base,
  },
});
