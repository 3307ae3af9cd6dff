import { RivuzeBottomSheetContent } from './RivuzeBottomSheetContent';

interface RivuzeConfirmButtonBottomSheetProps {
  displayMessage: boolean;
  /** The button and the cross both call it. */
  dismissMessage: () => void;
  confirmMessageTitle: string;
  confirmMessageDescription: string;
  confirmButtonText: string;
  confirmButtonTestID?: string;
}

/** A message that only wants to be taken note of. */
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
