import { useEffect, useRef, useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { useAppState } from '#platform/utilities';

import { hasPhoneMicrophonePermission, requestPhoneMicrophonePermission } from '../data/profile';

/**
 * Whether the microphone may be used. Undefined until it is known. Asks the person once, as soon as
 * they see the page.
 */
export function useMicrophone(): boolean | undefined {
  const [isGranted, setIsGranted] = useState<boolean>();
  const wasAsked = useRef(false);
  const isFocused = useIsPageFocused();
  const isInFront = useAppState() === 'active' && isFocused;

  useEffect(() => {
    if (!isInFront) return undefined;
    let isCurrent = true;

    async function find(): Promise<boolean> {
      if (await hasPhoneMicrophonePermission()) return true;
      if (wasAsked.current || !isCurrent) return false;
      wasAsked.current = true;
      return requestPhoneMicrophonePermission();
    }

    void find().then((answer) => {
      if (isCurrent) setIsGranted(answer);
    });
    return () => {
      isCurrent = false;
    };
  }, [isInFront]);

  return isGranted;
}
