import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { pfpActionCreators, usePfpDomain } from '#fitness-plan';
import { commonActions } from '#fitness-plan/actions';
import { dispatchPFPAction } from '#fitness-plan/base';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { getString, showPfpErrorToast } from '#fitness-plan/strings';
import { rememberPerson } from '#platform/authentication';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { rivuzeSpacing } from '#ui/tokens';

const setSheetVisible = (isVisible: boolean) =>
  dispatchPFPAction(pfpActionCreators.setDisplayEditPlanBottomSheet(isVisible));

function changePlan() {
  setSheetVisible(false);
  navigate('FitnessIntakeFlow', { editPlan: true });
}

/** Lets people change or end their plan. Without a plan, it's empty. */
export function PfpEditPlan() {
  const hasPlan = usePfpDomain(doesUserHaveActivePlan);
  const isSheetVisible = usePfpDomain(
    ({ miscFlags }) => miscFlags.displayEditPlanBottomSheetInFitnessPlanPage,
  );
  const [isQuestionVisible, setIsQuestionVisible] = useState(false);
  const [isEnding, setIsEnding] = useState(false);

  function askToEnd() {
    setSheetVisible(false);
    setIsQuestionVisible(true);
  }

  async function endPlan() {
    setIsQuestionVisible(false);
    setIsEnding(true);
    const isSamePerson = rememberPerson();
    const hasEnded = await commonActions.cancelPlan(true);
    setIsEnding(false);
    if (!hasEnded && isSamePerson()) showPfpErrorToast('end_plan_error');
  }

  if (!hasPlan) return null;
  return (
    <>
      <RivuzeLinkButton
        type="secondary"
        text={getString('edit_plan_button_text')}
        onPress={() => setSheetVisible(true)}
      />
      <RivuzeBottomSheetContent
        visible={isSheetVisible}
        onCloseTouch={() => setSheetVisible(false)}
        headline={getString('edit_plan_sheet_title')}
        ctaButtonText={getString('edit_plan_sheet_change')}
        ctaButtonOnPress={changePlan}
        linkButtonText={getString('edit_plan_sheet_end')}
        linkButtonOnPress={askToEnd}
      />
      <RivuzeBottomSheetContent
        visible={isQuestionVisible}
        onCloseTouch={() => setIsQuestionVisible(false)}
        headline={getString('end_plan_question_title')}
        ctaButtonText={getString('end_plan_question_confirm')}
        ctaButtonOnPress={() => void endPlan()}
        linkButtonText={getString('end_plan_question_cancel')}
        linkButtonOnPress={() => setIsQuestionVisible(false)}
      >
        {getString('end_plan_question_body')}
      </RivuzeBottomSheetContent>
      <RivuzeLoadingSpinnerModal visible={isEnding} />
    </>
  );
}

/** The same links with the margins of the plan's page. */
export const PFPEditPlan = () => (
  <View style={styles.inPage}>
    <PfpEditPlan />
  </View>
);

const styles = StyleSheet.create({
  inPage: { alignItems: 'center', paddingVertical: rivuzeSpacing.medium },
});
