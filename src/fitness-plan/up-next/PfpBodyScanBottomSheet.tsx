import { pfpActionCreators, usePfpDomain } from '#fitness-plan';
import { navigateToBodyScanAndThenBackToFitnessHubPage } from '#fitness-plan/actions';
import { dispatchPFPAction, PfpLog } from '#fitness-plan/base';
import { dismissBodyScanReminderForTwoWeeks } from '#fitness-plan/data';
import { getString, showPfpErrorToast } from '#fitness-plan/strings';
import { describeError } from '#platform/utilities';
import { RivuzeBottomSheetContent } from '#ui/sheets';

const close = () => dispatchPFPAction(pfpActionCreators.setDisplayBodyScanBottomSheet(false));

function takeScan() {
  close();
  navigateToBodyScanAndThenBackToFitnessHubPage();
}

/**
 * Dismisses the reminder. If that can't be stored, the sheet stays open, as the person would be
 * asked again tomorrow.
 */
async function dismiss(): Promise<void> {
  PfpLog.info('User pressed Not Now text on body scan bottom sheet. Dismissing body scan card.');
  try {
    await dismissBodyScanReminderForTwoWeeks();
    close();
  } catch (error) {
    PfpLog.error(`The body scan's reminder can't be dismissed: ${describeError(error)}`);
    showPfpErrorToast('error_toast_generic', error);
  }
}

/** Asks for a body scan now or in two weeks. The plan's slice decides whether the sheet is open. */
export function PfpBodyScanBottomSheet() {
  const isVisible = usePfpDomain(
    ({ miscFlags }) => miscFlags.displayBodyScanBottomSheetInFitnessPlanPage,
  );

  return (
    <RivuzeBottomSheetContent
      visible={isVisible}
      onCloseTouch={close}
      headline={getString('up_next_body_scan_action_sheet_title')}
      ctaButtonText={getString('up_next_body_title')}
      ctaButtonTestId="first-button-id"
      ctaButtonOnPress={takeScan}
      linkButtonText={getString('up_next_body_scan_action_sheet_link_button_text')}
      linkButtonTestId="second-button-id"
      linkButtonOnPress={() => void dismiss()}
    >
      {getString('up_next_body_scan_action_sheet_body')}
    </RivuzeBottomSheetContent>
  );
}
