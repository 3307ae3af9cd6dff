import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * The last answer. Without it, each new component would assume that the reader is off until the
 * phone has answered again.
 */
let lastAnswer = false;

/** Whether a screen reader is on. False until the phone has answered. */
export function useScreenReader(): boolean {
  const [isOn, setIsOn] = useState(lastAnswer);

  useEffect(() => {
    let isWanted = true;
    function learn(answer: boolean) {
      if (!isWanted) return;
      lastAnswer = answer;
      setIsOn(answer);
    }
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', learn);
    AccessibilityInfo.isScreenReaderEnabled().then(learn, () => {});
    return () => {
      isWanted = false;
      subscription.remove();
    };
  }, []);

  return isOn;
}
