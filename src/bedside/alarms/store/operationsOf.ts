import {
  type AlarmsRegistration,
  deviceAlarmsActionCreators,
  registrations,
} from '#bedside/alarm-state';
import { dispatch } from '#core/store';
import { describeError } from '#platform/utilities';

import type { Endpoint } from '../model/Endpoint';
import type { AlarmOperations } from './AlarmOperations';
import { createAlarmChanges } from './createAlarmChanges';
import { createSettingsChanges } from './createSettingsChanges';
import { log } from './log';
import { forgetPendingOf } from './pendingExtensions';
import { recallDevices } from './recallDevices';

/** Whether the last run may have left a replacement unfinished. */
let mayHaveUnfinishedReplacements = true;

function createOperations(registration: AlarmsRegistration): AlarmOperations {
  const changes = createAlarmChanges(registration);

  async function settleUnfinished(loading = import('./replacements')): Promise<void> {
    try {
      const { settleReplacements } = await loading;
      mayHaveUnfinishedReplacements = await settleReplacements(registration, changes);
    } catch (error) {
      log.warn(`Replaced alarms are out of reach: ${describeError(error)}`);
    }
  }

  return {
    ...changes,
    ...createSettingsChanges(registration),

    async getDeviceAlarms(endpoint) {
      await changes.getDeviceAlarms(endpoint);
      if (mayHaveUnfinishedReplacements) void settleUnfinished();
    },

    async replaceWithNewAlarm(endpoint, { alarmToken }, configuration) {
      await changes.updateDeviceAlarmConfiguration(endpoint, alarmToken, configuration);
    },

    async replaceWithUpdatedAlarmConfigThunk(endpoint, conflicting, editedToken, configuration) {
      const loading = import('./replacements');
      const { replaceAlarm } = await loading;
      const tokens = { replacedToken: conflicting.alarmToken, editedToken };
      mayHaveUnfinishedReplacements = true;
      try {
        await replaceAlarm(registration, changes, endpoint, tokens, configuration);
      } finally {
        // The result is only read later, so this isn't awaited.
        void settleUnfinished(loading);
      }
    },
  };
}

const operations = new Map<AlarmsRegistration, AlarmOperations>(
  Object.values(registrations).map((one) => [one, createOperations(one)]),
);

/** The operations that read and change a device's alarms and defaults. */
export const operationsOf = (registration: AlarmsRegistration): AlarmOperations =>
  operations.get(registration) ?? createOperations(registration);

/** Forgets a device that was removed. */
export async function forgetDeviceAlarms(endpoint: Endpoint): Promise<void> {
  // This comes first, or the last run's state would be restored afterwards.
  await recallDevices();
  dispatch(deviceAlarmsActionCreators.forgetDevice(endpoint.endpointId));
  await forgetPendingOf(endpoint);
}
