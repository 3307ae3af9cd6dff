/*
 * Fills a bottom sheet with fixed texts and one button. The caller decides when it's visible.
 */
import { getString } from '#programs/base';
import { RivuzeBottomSheetContent } from '#ui/sheets';

interface ActiveProgramLimitReachedBottomSheetProps {
  isVisible: boolean;
  /**
   * Called by the button and by closing the sheet. The caller must then set isVisible to false, as
   * no state is kept here.
   */
  onDismiss: () => void;
}

/** Says that the person can't follow any more programs at once. */
export const ActiveProgramLimitReachedBottomSheet = ({
  isVisible,
  onDismiss,
}: ActiveProgramLimitReachedBottomSheetProps) => (
  <RivuzeBottomSheetContent
    testID="experiment-limit-reached-bottom-sheet"
    visible={isVisible}
    headline={getString('ridez_detail_limit_reached_header')}
    ctaButtonText={getString('ridez_got_it')}
    ctaButtonOnPress={onDismiss}
    onCloseTouch={onDismiss}
  >
    {getString('ridez_detail_limit_reached_description')}
  </RivuzeBottomSheetContent>
);
