import { StyleSheet, View } from 'react-native';

import {
  BinaryFeatureAwareComponent,
  RivuzeDefaultButton,
  RivuzeLinkButton,
} from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { RetrospectiveModeFeature } from '../../features';
import { vbmL10n, type VbmStringKey } from '../../strings';
import { retrieveDayString } from './batteryLife';
import { ScheduleObstacleSheets, UndefinedScheduleTimeBottomSheet } from './blockedSheets';
import { MAX_TIME_WINDOW_COUNT, type ScheduleFailure } from './schedule';
import { TimeWindowRow } from './TimeWindowRow';
import { useTimeWindowEditor, type TimeWindowEditorOptions } from './useTimeWindowEditor';

const { getString } = vbmL10n;

interface BatchTimeWindowPickerProps extends TimeWindowEditorOptions {
  onCloseTouch: () => void;
}

/**
 * Messages for schedules that the band can't take. The one for missing times only shows after an
 * attempt to save.
 */
const FAILURE_TEXTS: Partial<Record<ScheduleFailure, VbmStringKey>> = {
  maxNumberExceeded: 'schedule_maximum_windows_validation',
  overlappingWindows: 'schedule_overlapping_validation',
  startTimeGreaterThanEndTime: 'schedule_out_of_bounds_validation',
  windowLengthTooShort: 'schedule_window_length_validation',
};

const SAVE_TEXTS = {
  success: getString('schedule_picker_saved'),
  failure: commonStrings.getString('try_again'),
};

/** A sheet for the times at which the band listens. It stays open until its caller hides it. */
export function BatchTimeWindowPicker(props: BatchTimeWindowPickerProps) {
  const editor = useTimeWindowEditor(props);
  const { edited, failure, saveState, daysOfUse } = editor;
  const problem = failure && FAILURE_TEXTS[failure];
  const trouble = saveState === 'failure' ? 'schedule_picker_failed' : problem;
  const isSaving = saveState === 'inProgress';

  return (
    <RivuzeBottomSheet
      visible={props.visible}
      title={getString('schedule_picker_title')}
      onCloseTouch={props.onCloseTouch}
      // While saving, the sheet stays open, so that a failure is seen.
      dismissible={!isSaving}
      contentContainerStyleOverride={styles.sheet}
      footer={
        <RivuzeDefaultButton
          style="primary"
          testID="vbm-schedule-save-button"
          title={
            saveState === 'success' || saveState === 'failure'
              ? SAVE_TEXTS[saveState]
              : getString('schedule_picker_save')
          }
          accessibilityLabel={isSaving ? getString('schedule_picker_saving') : undefined}
          isLoading={isSaving}
          disabled={!!problem}
          onPress={editor.save}
        />
      }
    >
      <View style={styles.content}>
        <RivuzeText style={styles.text}>{getString('schedule_picker_description')}</RivuzeText>
        {edited.map((window, place) => (
          <TimeWindowRow
            key={place}
            window={window}
            disabled={isSaving}
            onChange={(times) => editor.set(place, times)}
            onRemove={() => editor.remove(place)}
          />
        ))}
        {edited.length < MAX_TIME_WINDOW_COUNT && (
          <RivuzeLinkButton
            isStacked
            text={getString('schedule_picker_add')}
            disabled={isSaving}
            onPress={editor.add}
          />
        )}
        {!!trouble && (
          <RivuzeText role="alert" style={styles.trouble}>
            {getString(trouble)}
          </RivuzeText>
        )}
        {daysOfUse !== null && (
          <RivuzeText style={styles.estimate}>
            {getString('schedule_picker_estimate')}{' '}
            <RivuzeText style={styles.days}>{daysOfUse}</RivuzeText> {retrieveDayString(daysOfUse)}
          </RivuzeText>
        )}
      </View>

      <ScheduleObstacleSheets gate={editor.gate} />
      <UndefinedScheduleTimeBottomSheet
        visible={editor.isIncomplete}
        onCloseTouch={editor.dismissIncomplete}
        onPressButton={editor.dismissIncomplete}
      />
    </RivuzeBottomSheet>
  );
}

/** The same sheet, only for people to whom a schedule is offered. */
export const FeatureAwareBatchTimeWindowPicker = (props: BatchTimeWindowPickerProps) => (
  <BinaryFeatureAwareComponent
    {...RetrospectiveModeFeature}
    unlockedComponent={<BatchTimeWindowPicker {...props} />}
  />
);

const styles = StyleSheet.create({
  sheet: { paddingTop: 0 },
  content: { gap: rivuzeSpacing.medium },
  text: { ...rivuzeFontsV2.base, textAlign: 'center' },
  trouble: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.error, textAlign: 'center' },
  estimate: { ...rivuzeFontsV2.base, textAlign: 'center' },
  days: { fontFamily: fontsV2.orlen.bold },
});
