import { getString } from '#fitness-plan/strings';
import { RivuzeBottomSheetContent } from '#ui/sheets';

interface GoalChangeBottomSheetProps {
  /** Whether another goal or a target would replace the running plan. */
  wish: 'goal' | 'target';
  visible: boolean;
  hideBottomSheet: () => void;
  /** Leaves the intake, and restores the former goal. */
  exitFlowPrematurely: () => void;
}

const KEYS = {
  goal: 'intake_questionnaire_goal_change',
  target: 'intake_target_question',
} as const;

/** Asks whether the running plan may end for another one. */
export function GoalChangeBottomSheet(props: GoalChangeBottomSheetProps) {
  const { wish, visible, hideBottomSheet, exitFlowPrematurely } = props;
  const key = KEYS[wish];

  return (
    <RivuzeBottomSheetContent
      visible={visible}
      // A yes to a target ends the plan at once, so only the button says that.
      onCloseTouch={wish === 'target' ? exitFlowPrematurely : hideBottomSheet}
      headline={getString(`${key}_title`)}
      ctaButtonText={getString(`${key}_confirm`)}
      ctaButtonTestId="first-button-id"
      ctaButtonOnPress={hideBottomSheet}
      linkButtonText={getString(`${key}_cancel`)}
      linkButtonTestId="second-button-id"
      linkButtonOnPress={() => {
        hideBottomSheet();
        exitFlowPrematurely();
      }}
    >
      {getString(`${key}_body`)}
    </RivuzeBottomSheetContent>
  );
}
