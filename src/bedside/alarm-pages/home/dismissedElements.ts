import { useEffect, useState } from 'react';
import * as v from 'valibot';

import type { DeviceType, SerialNumber } from '#bedside/alarms';
import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

const record = createPersonRecord('bedside.dismissedElements', v.array(v.string()));

/** Or one of two changes at once would be lost. */
const inTurn = createSerialQueue();

/** The box is closed for each device by itself. */
export const getSayraDismissableElementKey = (
  deviceType: DeviceType,
  serialNumber: SerialNumber,
): string => `sayra-deep-link-${deviceType}-${serialNumber}`;

const setElementAsDismissed = (key: string): Promise<void> =>
  inTurn(async () => record.write([...new Set(await record.read()).add(key)]));

/** Whether the person may still see this. Not before the phone has answered. */
export function useDismissableElement(key: string) {
  const [isShown, setIsShown] = useState(false);

  useEffect(() => {
    let isWanted = true;
    void record.read().then((keys) => isWanted && setIsShown(!keys?.includes(key)));
    return () => void (isWanted = false);
  }, [key]);

  return {
    isShown,
    dismiss() {
      setIsShown(false);
      void setElementAsDismissed(key);
    },
  };
}
