import { useRef, useState } from 'react';

import { describeError } from '#platform/utilities';

import { log } from '../../log';

/**
 * The value of a switch. It changes at once, and returns to the last saved value if saving fails.
 */
export function useOptimisticSwitch(initialValue: boolean) {
  const [isOn, setIsOn] = useState(initialValue);
  const saved = useRef(initialValue);
  const savesUnderWay = useRef(0);

  async function change(value: boolean, save: (value: boolean) => unknown): Promise<void> {
    setIsOn(value);
    savesUnderWay.current += 1;
    try {
      await save(value);
      saved.current = value;
    } catch (error) {
      log.error(`A toggle's new value was not saved: ${describeError(error)}`);
    }
    savesUnderWay.current -= 1;
    if (savesUnderWay.current === 0) setIsOn(saved.current);
  }

  return { isOn, change };
}
