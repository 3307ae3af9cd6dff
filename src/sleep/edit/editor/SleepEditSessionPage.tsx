/*
 * Shows a full-screen editor that keeps a draft of one night while the person drags the graph's
 * handles or answers the questions. The draft begins as `night.unchanged` and lives in this
 * component's state until the save button sends it. Handles and answers both go through `change`,
 * and the new draft flows down to the length, the pickers and the button. The graph is drawn from
 * `night.sleepArchitecture`, not from the draft.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { calculateEditableHypnogramWidth, RivuzeEditableHypnogramClass } from '#biometrics/graphs';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeFullScreenModal } from '#ui/sheets';
import { rivuzeSpacing } from '#ui/tokens';

import type { SleepArchitecture } from '../../data/summary';
import { createHypnogramStageConfigs } from '../../landing/night';
import { sleepLocalization } from '../../strings';
import { editableHypnogramEvents } from '../editableSleepLogEvents';
import type { SleepSessionEdit } from '../session/editSleepSession';
import { ChosenLength } from './ChosenLength';
import { SleepEditSessionPageHeadlineWithIcon } from './SleepEditSessionPageHeadlineWithIcon';
import { SleepEditSessionSaveButton } from './SleepEditSessionSaveButton';
import { SleepEditSessionUserFeedbackPicker } from './SleepEditSessionUserFeedbackPicker';

/** The night as it was when the editor opened: midnight and the next sync change nothing. */
export interface NightUnderEdit {
  workflowInstanceId: string;
  sleepArchitecture: SleepArchitecture;
  /** The day, and the times that the night has. */
  unchanged: SleepSessionEdit;
  /**
   * Not the last word: the picker also hides itself in store builds.
   */
  canShowEditUserFeedback: boolean;
}

interface SleepEditSessionPageProps {
  isVisible: boolean;
  night: NightUnderEdit;
  /** Has to hide the page. */
  dismissModal: () => void;
}

/** Where a person moves a night's start and end. What they choose outlasts a save that fails. */
export function SleepEditSessionPage({
  isVisible,
  night,
  dismissModal,
}: SleepEditSessionPageProps) {
  const { workflowInstanceId, sleepArchitecture } = night;
  // `useState` reads its argument at the first render only, so a later `night` doesn't replace the
  // draft. Another night needs a fresh mount, or the draft would keep the earlier day and times.
  const [edit, setEdit] = useState(night.unchanged);
  // Scrolling is off while a handle is held, so a finger that strays up or down doesn't move the
  // page under the graph.
  const [isDragging, setIsDragging] = useState(false);
  // Built once per mount, so the graph gets the same object at every render, also during a drag.
  const [stages] = useState(() =>
    createHypnogramStageConfigs([], undefined, sleepArchitecture.isSimplifiedSession),
  );
  const width = calculateEditableHypnogramWidth(useSafeWindowDimensions().width);

  // Merges into the latest draft, so two changes in a row don't undo each other. With 23:00 to
  // 07:00 chosen, `{ endTime: 06:30 }` moves the end and keeps the start and the answers. A key
  // that is present but undefined does overwrite, which is how an answer is taken back.
  const change = (changes: Partial<SleepSessionEdit>) =>
    setEdit((before) => ({ ...before, ...changes }));

  return (
    <RivuzeFullScreenModal
      visible={isVisible}
      title={sleepLocalization.getString('sleep_edit_session_page_title')}
      onCloseTouch={dismissModal}
    >
      <ScrollView scrollEnabled={!isDragging} contentContainerStyle={styles.content}>
        <View>
          <SleepEditSessionPageHeadlineWithIcon />
          <RivuzeEditableHypnogramClass
            data={sleepArchitecture}
            stages={stages}
            hypnogramWidth={width}
            swimLaneWidth={width}
            onGrabberIntervalChanged={change}
            onDraggingChange={setIsDragging}
            editableHypnogramMetrics={editableHypnogramEvents(workflowInstanceId)}
          />
        </View>
        <ChosenLength startTime={edit.startTime} endTime={edit.endTime} />
        <SleepEditSessionUserFeedbackPicker
          canShowEditUserFeedback={night.canShowEditUserFeedback}
          selectedSleepQuality={edit.selectedSleepQuality}
          onSleepQualityChange={(selectedSleepQuality) => change({ selectedSleepQuality })}
          selectedDisturbanceRecall={edit.selectedDisturbanceRecall}
          onDisturbanceRecallChange={(selectedDisturbanceRecall) =>
            change({ selectedDisturbanceRecall })
          }
        />
      </ScrollView>
      <SleepEditSessionSaveButton {...{ edit, workflowInstanceId, dismissModal }} />
    </RivuzeFullScreenModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.medium, paddingBottom: rivuzeSpacing.base },
});
