/*
 * Draws the bottom sheet that explains the plan's length, with the number of weeks taken from the
 * plan store. The parent owns the visibility: the close touch and the button both just call
 * `onClose`.
 */
import { usePfpDomain } from '#fitness-plan';
import { getPlanLengthInWeeks } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';
import { RivuzeBottomSheetContent } from '#ui/sheets';

interface PlanDurationInfoBottomSheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Explains why a plan takes so long. */
export function PlanDurationInfoBottomSheet({
  visible,
  onClose,
}: PlanDurationInfoBottomSheetProps) {
  // Without a known length the text is filled with 0 weeks.
  const weeks = usePfpDomain(getPlanLengthInWeeks) ?? 0;
  return (
    <RivuzeBottomSheetContent
      visible={visible}
      onCloseTouch={onClose}
      headline={getString('intake_summary_duration_info_sheet_title')}
      ctaButtonText={getString('intake_summary_duration_info_sheet_got_it')}
      ctaButtonTestId="button-close-duration-info"
      ctaButtonOnPress={onClose}
    >
      {getString('intake_summary_duration_info_sheet_text', { weeks })}
    </RivuzeBottomSheetContent>
  );
}
