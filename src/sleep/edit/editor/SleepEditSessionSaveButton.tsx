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

  return (
    <View style={styles.container}>
      <RivuzeButtonTextStandard
        title={sleepLocalization.getString('sleep_edit_session_page_save_button')}
        testID="sleep-edit-session-save-button-component"
        disabled={edit.endTime <= edit.startTime}
        onPress={() => void session.send(() => saveEditableSleepSessionResult(edit))}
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
