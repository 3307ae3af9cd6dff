import type { AlarmConfiguration } from '#bedside/contract';
import { simulatedPhone } from '#simulator/phone';

import { Endpoint } from '..';

const { bedside, devices } = simulatedPhone;

export const endpoint = new Endpoint(bedside.serialNumber, 'D9WT2L7PXK4MQS');

export const at = (time: string): AlarmConfiguration => ({
  assets: [],
  extensions: [
    { name: 'SLEEP_TRACKING', enablement: 'DISABLED' },
    { name: 'WAKE_UP_LIGHTS', enablement: 'DISABLED' },
  ],
  trigger: { scheduledTime: `2025-06-14T${time}:00` },
});

/** One at 7:00 that is in the way, and one at 8:00 that is to move there. */
export function prepareAlarms(): void {
  simulatedPhone.reset({ signedIn: true });
  devices.add();
  bedside.assistant.addAlarm(at('07:00'));
  bedside.assistant.addAlarm(at('08:00'));
}

/** What the device would do: "07:00 ON". */
export const heldAlarms = (): string[] =>
  bedside.alarms().map(({ status, trigger }) => `${trigger.timeOfDay.slice(0, 5)} ${status}`);
