/*
 * Puts the activity picker into a bottom sheet with a title. Visibility and selection both belong
 * to the parent, and this component keeps no state of its own.
 */
import { ActivityTypePicker } from '#activity/sessions';
import { liveWorkoutLocalization } from '#live-workout/strings';
import type { SessionSubtype } from '#platform/health-data';
import { RivuzeBottomSheet } from '#ui/sheets';

interface LiveWorkoutTypeSelectButtomSheetProps {
  isVisible: boolean;
  onCloseTouch: () => void;
  onItemSelected: (type: SessionSubtype) => void;
  selectedActivityType: SessionSubtype;
}

/**
 * A choice is just handed to `onItemSelected`. For the sheet to close after it, the parent has to
 * set `isVisible` to false.
 */
export function LiveWorkoutTypeSelectButtomSheet(props: LiveWorkoutTypeSelectButtomSheetProps) {
  return (
    <RivuzeBottomSheet
      visible={props.isVisible}
      onCloseTouch={props.onCloseTouch}
      title={liveWorkoutLocalization.getString('live_workout_type_sheet_title')}
    >
      <ActivityTypePicker
        testID="liveWorkoutTypeSelectButtomSheet"
        inErrorState={false}
        activitySelected={props.selectedActivityType}
        onItemSelected={props.onItemSelected}
      />
    </RivuzeBottomSheet>
  );
}
