import * as v from 'valibot';

import { Endpoint, type DeviceType, type SerialNumber } from '#bedside/alarms';
import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

/** The devices for which an alarm was saved. */
const record = createPersonRecord('bedside.devicesWithFirstAlarm', v.array(v.string()));

/** Changes take turns. Otherwise, one of two simultaneous changes would be lost. */
const inTurn = createSerialQueue();

const idOf = (deviceType: DeviceType, serialNumber: SerialNumber) =>
  new Endpoint(serialNumber, deviceType).endpointId;

export async function checkIsFirstAlarm(
  deviceType: DeviceType,
  serialNumber: SerialNumber,
): Promise<boolean> {
  return !(await record.read())?.includes(idOf(deviceType, serialNumber));
}

export const setIsNotFirstAlarmToTrue = (
  deviceType: DeviceType,
  serialNumber: SerialNumber,
): Promise<void> =>
  inTurn(async () =>
    record.write([...new Set(await record.read()).add(idOf(deviceType, serialNumber))]),
  );

/** Forgets a device that was removed. */
export const forgetFirstAlarm = ({ endpointId }: Endpoint): Promise<void> =>
  inTurn(async () =>
    record.write(((await record.read()) ?? []).filter((known) => known !== endpointId)),
  );
