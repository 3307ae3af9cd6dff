import { RivuzeBottomSheetContent } from '#ui/sheets';

interface APIFailureBottomSheetProps {
  title: string;
  /** Empty when the title says it all. */
  errorMessage: string;
  bottomButtonTitle: string;
  onClose: () => void;
}

/** Tells why a setting of the device wasn't changed. It shows as long as it is drawn. */
export function APIFailureBottomSheet({
  title,
  errorMessage,
  bottomButtonTitle,
  onClose,
}: APIFailureBottomSheetProps) {
  return (
    <RivuzeBottomSheetContent
      visible
      onCloseTouch={onClose}
      headline={title}
      ctaButtonText={bottomButtonTitle}
      ctaButtonOnPress={onClose}
      ctaButtonTestId="onClose"
    >
      {errorMessage || undefined}
    </RivuzeBottomSheetContent>
  );
}
