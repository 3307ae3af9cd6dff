import { isCachedPfpVersionBefore } from '#fitness-plan/base';
import { getString } from '#fitness-plan/strings';
import { RivuzeBottomSheetContent } from '#ui/sheets';

import { PfpIntakeLog } from '../IntakeFlowContext';

interface GoalChangeBottomSheetProps {
  visible: boolean;
  hideBottomSheet: () => void;
  /** Leaves the intake, and brings the former goal back. */
  exitFlowPrematurely: () => void;
}

/** Asks whether another goal may end the running plan. It does so from "BETA 3" on. */
export function GoalChangeBottomSheet(props: GoalChangeBottomSheetProps) {
  const { visible, hideBottomSheet, exitFlowPrematurely } = props;
  if (isCachedPfpVersionBefore('BETA 3')) return null;

  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={hideBottomSheet}
      headline={getString('intake_questionnaire_goal_change_title')}
      ctaButtonText={getString('intake_questionnaire_goal_change_confirm')}
      ctaButtonTestId="first-button-id"
      ctaButtonOnPress={() => {
        PfpIntakeLog.info(
          '[IntakeQuestionnairePage] User chose to confirm goal change; continuing',
        );
        hideBottomSheet();
      }}
      linkButtonText={getString('intake_questionnaire_goal_change_cancel')}
      linkButtonTestId="second-button-id"
      linkButtonOnPress={() => {
        PfpIntakeLog.info(
          '[IntakeQuestionnairePage] User chose to cancel goal change; exiting flow and reverting goal change',
        );
        hideBottomSheet();
        exitFlowPrematurely();
      }}
    >
      {getString('intake_questionnaire_goal_change_body')}
    </RivuzeBottomSheetContent>
  );
}
