/*
 * Holds the vocabulary of the device's analytics events and sends them through one shared logger.
 * A set-up's status takes its attempt count from the set-up record, while a toggle's event is
 * built from its arguments alone.
 */
import { createEventLogger } from '#platform/analytics';

import { getOOBEAttemptCount } from './setUpRecord';

export const EVENT_DOMAIN_NAME = 'NOCTURO';

export const EventName = {
  IMPRESSION: 'IMPRESSION',
  INTERACTION: 'INTERACTION',
  WORKFLOW: 'WORKFLOW',
  STATUS: 'STATUS',
} as const;

export const EventObjectType = { TOGGLE: 'TOGGLE', BUTTON: 'BUTTON' } as const;

export const EventAction = { ON: 'ON', OFF: 'OFF', TAP: 'TAP' } as const;

export const nocturoLogEvent = createEventLogger();

/** Logs how far a set-up has come, and whether it's the first. */
export async function emitOOBEStatusEvent(category: string): Promise<void> {
  const attempts = await getOOBEAttemptCount();
  // A count of 1 gives '1' and '1', and a count of 3 gives '0' and '3'.
  await nocturoLogEvent(EventName.STATUS, {
    domainName: EVENT_DOMAIN_NAME,
    itemName: 'NocturoOOBE',
    itemType: 'is_first_view',
    category,
    memberStatus: attempts === 1 ? '1' : '0',
    counter: String(attempts),
  });
}

/** Logs a press on a toggle. `isOn` is its new state. */
export async function emitToggleInteractionEvent(
  objectName: string,
  isOn: boolean,
  isSetting: string,
): Promise<void> {
  const { ON, OFF } = EventAction;
  // `objectValue` is the opposite of the new state: switching on sends OFF there, and ON as the
  // action.
  await nocturoLogEvent(EventName.INTERACTION, {
    domainName: EVENT_DOMAIN_NAME,
    objectType: EventObjectType.TOGGLE,
    objectName,
    objectValue: isOn ? OFF : ON,
    eventAction: isOn ? ON : OFF,
    isSetting,
  });
}
