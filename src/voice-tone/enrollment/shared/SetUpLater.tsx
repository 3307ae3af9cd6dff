import { useEffect, useState } from 'react';

import { usePageEvent } from '#core/navigation';

import { SetUpLaterButton } from './headers';
import { navigateToEnrollmentOrigin } from './origin';
import { SkipEnrollmentConfirmationBottomSheet } from './SkipEnrollmentConfirmationBottomSheet';

interface SetUpLaterProps {
  disabled?: boolean;
  /** Tells that the question is open, for activities that have to wait meanwhile. */
  onAsking?: (isAsking: boolean) => void;
  onLeave?: () => void;
}

/** The button that leaves a running enrollment, after a confirmation. */
export function SetUpLater({
  disabled,
  onAsking,
  onLeave = navigateToEnrollmentOrigin,
}: SetUpLaterProps) {
  const [isAsking, setIsAsking] = useState(false);

  function ask(isOpen: boolean) {
    setIsAsking(isOpen);
    onAsking?.(isOpen);
  }

  // This closes the question, because its sheet would also cover the next page.
  usePageEvent('willBlur', () => ask(false));
  useEffect(() => () => onAsking?.(false), [onAsking]);

  return (
    <>
      <SetUpLaterButton disabled={disabled} onPress={() => ask(true)} />
      <SkipEnrollmentConfirmationBottomSheet
        visible={isAsking}
        onSkipEnrollment={() => {
          ask(false);
          onLeave();
        }}
        onClose={() => ask(false)}
      />
    </>
  );
}
