import { RivuzeBottomSheetContent } from '#ui/sheets';
import { inCapitals } from '#ui/strings';

import { getString } from '../strings';

interface ConfirmationProps {
  isVisible: boolean;
  onActionPress: () => void;
  onCancelPress: () => void;
}

function answers({ isVisible, onActionPress, onCancelPress }: ConfirmationProps) {
  return {
    visible: isVisible,
    ctaButtonOnPress: onActionPress,
    linkButtonOnPress: onCancelPress,
    onCloseTouch: onCancelPress,
  };
}

export function AttentionRequiredConfirmationBottomSheet(props: ConfirmationProps) {
  return (
    <RivuzeBottomSheetContent
      {...answers(props)}
      headline={getString('full_page_attention_required_confirmation_title')}
      ctaButtonText={inCapitals(getString('full_page_attention_required_confirmation_yes_button'))}
      linkButtonText={inCapitals(
        getString('full_page_attention_required_confirmation_cancel_button'),
      )}
    >
      {getString('full_page_attention_required_confirmation_description')}
    </RivuzeBottomSheetContent>
  );
}

export function ConnectionErrorConfirmationBottomSheet(props: ConfirmationProps) {
  return (
    <RivuzeBottomSheetContent
      {...answers(props)}
      headline={getString('full_page_band_connection_confirmation_title')}
      ctaButtonText={getString('full_page_band_connection_confirmation_re_pair_button')}
      linkButtonText={getString('full_page_band_connection_confirmation_cancel_button')}
    >
      {getString('full_page_band_connection_confirmation_description')}
    </RivuzeBottomSheetContent>
  );
}
