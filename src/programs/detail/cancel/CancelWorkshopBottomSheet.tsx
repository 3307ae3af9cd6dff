import { getString } from '#programs/base';
import { RivuzeBottomSheetContent } from '#ui/sheets';

interface CancelWorkshopBottomSheetProps {
  isVisible: boolean;
  onCancelWorkshop: () => void;
  onDismissModal: () => void;
}

/** Asks whether the person wants to cancel a program. */
export const CancelWorkshopBottomSheet = ({
  isVisible,
  onCancelWorkshop,
  onDismissModal,
}: CancelWorkshopBottomSheetProps) => (
  <RivuzeBottomSheetContent
    testID="cancelWorkshopBottomSheet"
    visible={isVisible}
    headline={getString('ridez_cancel_workshop_bottom_sheet_title')}
    ctaButtonText={getString('ridez_cancel_workshop_button_text')}
    ctaButtonOnPress={onCancelWorkshop}
    linkButtonText={getString('ridez_cancel_workshop_back_button_text')}
    linkButtonOnPress={onDismissModal}
    onCloseTouch={onDismissModal}
  >
    {getString('ridez_cancel_workshop_bottom_sheet_message')}
  </RivuzeBottomSheetContent>
);
