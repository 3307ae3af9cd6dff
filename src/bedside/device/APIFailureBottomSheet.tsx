import { RivuzeBottomSheetContent } from '#ui/sheets';

interface APIFailureBottomSheetProps {
  title: string;
  /** The message. It's empty when the title is enough. */
  errorMessage: string;
  bottomButtonTitle: string;
  onClose: () => void;
}

/** Tells why a setting of the device wasn't changed. It's visible as long as it is mounted. */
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
