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

/** Or one of two changes at once would be lost. */
const inTurn = createSerialQueue();

/** The box is closed for each device by itself. */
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
  /** As it was known at the opening: a later answer waits for the next one. */
  usesAssistant: boolean;
  /** The person may still see this. */
  isShown: (key: string) => boolean;
  /** Never again. */
  dismiss: (key: string) => void;
}

/**
 * What the phone knows of the notices on the page: nothing until it has answered. Who draws the list
 * only then can draw them with it, and nothing moves under a finger.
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
