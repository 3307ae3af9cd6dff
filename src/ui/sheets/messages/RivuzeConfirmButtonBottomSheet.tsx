import { RivuzeBottomSheetContent } from './RivuzeBottomSheetContent';

interface RivuzeConfirmButtonBottomSheetProps {
  displayMessage: boolean;
  /** Called for the button and the close button. */
  dismissMessage: () => void;
  confirmMessageTitle: string;
  confirmMessageDescription: string;
  confirmButtonText: string;
  confirmButtonTestID?: string;
}

/** A sheet with a message that only needs to be read. */
export function RivuzeConfirmButtonBottomSheet(props: RivuzeConfirmButtonBottomSheetProps) {
  return (
    <RivuzeBottomSheetContent
      visible={props.displayMessage}
      onCloseTouch={props.dismissMessage}
      headline={props.confirmMessageTitle}
      ctaButtonText={props.confirmButtonText}
      ctaButtonOnPress={props.dismissMessage}
      ctaButtonTestId={props.confirmButtonTestID}
    >
      {props.confirmMessageDescription}
    </RivuzeBottomSheetContent>
  );
}
