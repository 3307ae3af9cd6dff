import { useState } from 'react';
import * as v from 'valibot';

import type { DeviceType, SerialNumber } from '#bedside/alarms';
import { createPersonRecord } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';
import { createSerialQueue, readableItemsOf } from '#platform/utilities';

const record = createPersonRecord('bedside.dismissedElements', readableItemsOf(v.string()));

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
  const { status, value: keys } = useAsyncLoader(record.read);
  const [dismissed, setDismissed] = useState<string>();

  return {
    isShown: status === 'success' && dismissed !== key && !keys?.includes(key),
    dismiss() {
      setDismissed(key);
      void setElementAsDismissed(key);
    },
  };
}
