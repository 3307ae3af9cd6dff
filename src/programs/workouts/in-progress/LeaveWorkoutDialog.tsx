import { getString, labDomainDynamicLogEvent } from '#programs/base';
import { RivuzeBottomSheetContent } from '#ui/sheets';

const leaveWorkoutDialogTestId = 'leaveWorkoutDialog';

interface LeaveWorkoutDialogProps {
  isVisible: boolean;
  onLeaveWorkout: () => void;
  onDismiss: () => void;
  contentId: string;
}

const LEAVE = 'ridez_leave_workout_bottom_sheet_button';
const STAY = 'ridez_leave_workout_bottom_sheet_dismiss_button';

/** Asks whether the workout is over. */
export function LeaveWorkoutDialog(props: LeaveWorkoutDialogProps) {
  const { isVisible, onLeaveWorkout, onDismiss, contentId } = props;

  const logPress = (attributes: Record<string, string>) =>
    void labDomainDynamicLogEvent('INTERACTION', {
      pageId: 'LeaveWorkoutDialog',
      objectType: 'BUTTON',
      contentId,
      contentType: 'WORKOUT',
      ...attributes,
    });

  return (
    <RivuzeBottomSheetContent
      testID={leaveWorkoutDialogTestId}
      visible={isVisible}
      headline={getString('ridez_leave_workout_bottom_sheet_message')}
      ctaButtonText={getString(LEAVE)}
      ctaButtonOnPress={() => {
        logPress({
          objectName: 'confirm_leave_workout_button_clicked',
          action: 'TAP',
          objectValue: getString(LEAVE),
        });
        onLeaveWorkout();
      }}
      linkButtonText={getString(STAY)}
      linkButtonOnPress={() => {
        logPress({
          objectName: 'cancel_leave_workout_button_clicked',
          eventAction: 'TAP',
          objectValue: getString(STAY),
          domainName: 'ACTIVITY',
        });
        onDismiss();
      }}
      onCloseTouch={() => {
        logPress({
          objectName: 'close_leave_workout_button_clicked',
          action: 'TAP',
          objectValue: 'X',
          domainName: 'ACTIVITY',
        });
        onDismiss();
      }}
    />
  );
}
