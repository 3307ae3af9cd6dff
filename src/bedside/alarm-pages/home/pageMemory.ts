import { useCallback, useState } from 'react';
import * as v from 'valibot';

import {
  useAlarmsRegistration,
  type AlarmsRegistration,
  type DeviceType,
  type SerialNumber,
} from '#bedside/alarms';
import { createPersonRecord } from '#platform/authentication';
import { createLastAnswers, useAsyncLoader } from '#platform/loading';
import { createSerialQueue } from '#platform/utilities';

import { doesUserHaveSayraAppAndBrenna } from './doesUserHaveSayraAppAndBrenna';

const dismissedElements = createPersonRecord('bedside.dismissedElements', v.array(v.string()));
const assistantUse = createLastAnswers('bedside.assistantUse', v.boolean());

/** Changes take turns. Otherwise, one of two simultaneous changes would be lost. */
const inTurn = createSerialQueue();

/** The key under which the box is stored as closed. Each device has its own. */
export const getSayraDismissableElementKey = (
  deviceType: DeviceType,
  serialNumber: SerialNumber,
): string => `sayra-deep-link-${deviceType}-${serialNumber}`;

const setElementAsDismissed = (key: string): Promise<void> =>
  inTurn(async () =>
    dismissedElements.write([...new Set(await dismissedElements.read()).add(key)]),
  );

async function recall() {
  const [dismissed, usesAssistant] = await Promise.all([
    dismissedElements.read(),
    assistantUse.open().recall(),
  ]);
  return { dismissed: dismissed ?? [], usesAssistant: usesAssistant === true };
}

async function askForAssistantUse(registration: AlarmsRegistration): Promise<void> {
  const last = assistantUse.open();
  await last.keep(await doesUserHaveSayraAppAndBrenna(registration));
}

export interface PageMemory {
  /**
   * Whether the person uses the voice assistant, as known when the page was opened. A later answer
   * counts from the next time.
   */
  usesAssistant: boolean;
  /** Whether a notice may still show. */
  isShown: (key: string) => boolean;
  /** Hides a notice for good. */
  dismiss: (key: string) => void;
}

/**
 * What the phone remembers about the page's notices. Undefined until it has been read. Draw the
 * list only after that, so that nothing moves under a finger.
 */
export function usePageMemory(): PageMemory | undefined {
  const registration = useAlarmsRegistration();
  const { value: known } = useAsyncLoader(recall);
  useAsyncLoader(useCallback(() => askForAssistantUse(registration), [registration]));
  const [dismissed, setDismissed] = useState<readonly string[]>([]);
  if (!known) return undefined;

  return {
    usesAssistant: known.usesAssistant,
    isShown: (key) => !known.dismissed.includes(key) && !dismissed.includes(key),
    dismiss(key) {
      setDismissed((keys) => [...keys, key]);
      void setElementAsDismissed(key);
    },
  };
}
