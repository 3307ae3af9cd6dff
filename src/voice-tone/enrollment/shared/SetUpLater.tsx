import { useEffect, useState } from 'react';

import { usePageEvent } from '#core/navigation';

import { SetUpLaterButton } from './headers';
import { navigateToEnrollmentOrigin } from './origin';
import { SkipEnrollmentConfirmationBottomSheet } from './SkipEnrollmentConfirmationBottomSheet';

interface SetUpLaterProps {
  disabled?: boolean;
  /** For what has to wait while the person is asked. */
  onAsking?: (isAsking: boolean) => void;
  onLeave?: () => void;
}

/** The way out of an enrolment that is under way. It asks first. */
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

  // A sheet would lie over the next page too.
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
