import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Else what is drawn anew would take it for off, until the phone has answered again. */
let lastAnswer = false;

/** Whether a screen reader is on. No, until the phone has said so. */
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
