import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { v4 as uuid } from 'uuid';

import { usePersonChanges } from '#platform/authentication';
import type { RelativeTime, RelativeTimeDay } from '#platform/relative-time';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { SleepArchitecture, SleepEditInfo, SleepSourceAttributes } from '../data/summary';
import { sleepLocalization } from '../strings';
import { SleepEditSessionPage, type NightUnderEdit } from './editor/SleepEditSessionPage';
import {
  isFromBedsideDevice,
  useShouldShow2p3pEditableSleep,
  useShouldShowEditableSleep,
} from './gates';
import { revertEditableSleepSessionResult } from './session/editSleepSession';
import { SleepEditSessionSheets } from './session/SleepEditSessionSheets';
import { useSleepEditSession } from './session/useSleepEditSession';

const { getString } = sleepLocalization;

const STATUS_TEXTS = {
  IsEdited: 'sleep_edit_session_row_edited',
  EditReverted: 'sleep_edit_session_row_reverted',
  NotEdited: null,
} as const;

interface EditableSleepRowProps {
  relativeTime: RelativeTime;
  sleepArchitecture: SleepArchitecture | null;
  /** How the night can be edited. Weeks and months have no such night. */
  editSleepInfo?: SleepEditInfo;
  sourceAttributes?: SleepSourceAttributes;
}

/** Describes the night that can be edited, or returns null if there is none. */
function describeNight({ relativeTime, sleepArchitecture, editSleepInfo }: EditableSleepRowProps) {
  const intervals = sleepArchitecture?.intervals;
  const first = intervals?.at(0);
  const last = intervals?.at(-1);
  if (relativeTime.granularity !== 'D' || !editSleepInfo?.canEdit) return null;
  if (!sleepArchitecture || !first || !last) return null;

  return {
    sleepArchitecture,
    canShowEditUserFeedback: editSleepInfo.canShowEditUserFeedback,
    unchanged: {
      relativeTimeDay: relativeTime,
      startTime: DateTime.fromISO(first.startTime),
      endTime: DateTime.fromISO(last.endTime),
    },
  };
}

/** Leads to the editor of a day's night, and back to the recorded times. */
export function EditableSleepRow(props: EditableSleepRowProps) {
  // An editor or a change that one person has opened goes away with them.
  return <PersonsRow key={usePersonChanges()} {...props} />;
}

function PersonsRow(props: EditableSleepRowProps) {
  const { relativeTime, editSleepInfo, sourceAttributes } = props;
  const shown = describeNight(props);
  const mayEdit = useShouldShowEditableSleep(relativeTime);
  const mayEditBedside = useShouldShow2p3pEditableSleep(relativeTime, sourceAttributes);
  const isOffered = isFromBedsideDevice(sourceAttributes) ? mayEditBedside : mayEdit;
  const status = STATUS_TEXTS[editSleepInfo?.editSummaryType ?? 'NotEdited'];

  // The editor outlasts the links, which go away as soon as the service works on the night.
  const [opened, setOpened] = useState<NightUnderEdit | null>(null);
  const [isEditorVisible, setIsEditorVisible] = useState(false);
  const [revertInstanceId] = useState(() => uuid());
  const revert = useSleepEditSession(revertInstanceId);

  const sendRevertSleepEditSession = (relativeTimeDay: RelativeTimeDay) =>
    revert.send(() => revertEditableSleepSessionResult(relativeTimeDay));

  return (
    <>
      {shown && (
        <View style={styles.row}>
          <RivuzeText style={styles.status}>{status && getString(status)}</RivuzeText>
          {/* A correction can be taken back even when no new ones are offered. */}
          {mayEdit && editSleepInfo?.editSummaryType === 'IsEdited' && (
            <RivuzeLinkButton
              size="small"
              text={getString('sleep_edit_session_row_revert')}
              accessibilityLabel={getString('sleep_edit_session_row_revert_accessibility_label')}
              onPress={() => void sendRevertSleepEditSession(shown.unchanged.relativeTimeDay)}
            />
          )}
          {isOffered && (
            <RivuzeLinkButton
              size="small"
              text={getString('sleep_edit_session_row_edit')}
              onPress={() => {
                setOpened({ ...shown, workflowInstanceId: uuid() });
                setIsEditorVisible(true);
              }}
            />
          )}
        </View>
      )}
      {opened && (
        <SleepEditSessionPage
          key={opened.workflowInstanceId}
          isVisible={isEditorVisible}
          night={opened}
          dismissModal={() => setIsEditorVisible(false)}
        />
      )}
      <SleepEditSessionSheets editType="revert" session={revert} />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: rivuzeSpacing.medium,
    minHeight: minTouchSize,
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  status: { ...rivuzeFontsV2.small, flex: 1, color: rivuzeColorsV2.secondaryText },
});
