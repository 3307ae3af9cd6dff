import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether a screen reader is on. No, until the phone has said so. */
export function useScreenReader(): boolean {
  const [isOn, setIsOn] = useState(false);

  useEffect(() => {
    let isWanted = true;
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn);
    AccessibilityInfo.isScreenReaderEnabled().then(
      (answer) => isWanted && setIsOn(answer),
      () => {},
    );
    return () => {
      isWanted = false;
      subscription.remove();
    };
  }, []);

  return isOn;
}
