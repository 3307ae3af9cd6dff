import type { AlarmRecord, AlarmRecurrence } from '#bedside/contract';
import { initializeStatumFromManifests } from '#core/store';
import {
  deviceIntegrationManifest,
  orvelDeviceAlarmsManifest,
} from '#manifest/bedside/alarm-pages';

import { extendAlarmTriggerWithTimeAndDate, type DeviceAlarm } from '.';

interface AlarmFields extends Partial<Omit<AlarmRecord, 'trigger'>> {
  /** The time on the device's clock, such as "2026-03-25T07:00". */
  time?: string;
  zone?: string;
  recurrence?: AlarmRecurrence;
}

/** Creates an alarm as the alarm service answers it. */
export function anAlarm({
  time = '2026-03-26T07:00',
  zone = 'Europe/Berlin',
  recurrence,
  ...fields
}: AlarmFields = {}): DeviceAlarm {
  const [date = '', timeOfDay = ''] = time.split('T');
  return extendAlarmTriggerWithTimeAndDate({
    alarmToken: 'alarm',
    status: 'ON',
    createdTime: '2026-01-01T12:00:00Z',
    endpointIds: [],
    assets: [],
    extensions: [],
    ...fields,
    trigger: {
      scheduledTime: `${time}:00`,
      date,
      timeOfDay: `${timeOfDay}:00`,
      timeZoneId: zone,
      ...(recurrence && { recurrence }),
    },
  });
}

/** Creates the store with the slices of both registrations. */
export function startAlarmStore(): void {
  initializeStatumFromManifests({
    deviceIntegrationDomain: deviceIntegrationManifest,
    orvelDeviceAlarmsDomain: orvelDeviceAlarmsManifest,
  });
  void deviceIntegrationManifest.initialize();
  orvelDeviceAlarmsManifest.initialize();
}
