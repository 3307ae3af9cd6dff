import * as v from 'valibot';

import { deviceSettingsRoutes } from '#bedside/contract';
import { anyAnswer } from '#bedside/requests';
import { createLogger, describeError, monotonicNow, readableItemsOf } from '#platform/utilities';

import { LOG_TAG_CONSTANTS } from '../log';
import { settingsMetrics } from '../metrics';
import { askSettingsService } from './askSettingsService';
import { getSettingsErrorCode } from './SettingsError';
import { valueSchemas, type SettingName, type SettingValues } from './settingValues';

const log = createLogger(LOG_TAG_CONSTANTS.ossSettingsApi);

type ResourceType = 'devices';

const Answer = v.object({
  settings: readableItemsOf(
    'bedside settings',
    v.object({ name: v.string(), settingValue: v.object({ value: v.unknown() }) }),
  ),
});

async function measured<Result>(
  method: 'OSSGetSettingApi' | 'OSSGetSettingsApi' | 'OSSSetSettingApi',
  operation: () => Promise<Result>,
): Promise<Result> {
  const start = monotonicNow();
  let isSuccessful = false;
  try {
    const result = await operation();
    isSuccessful = true;
    return result;
  } catch (error) {
    log.error(`${method} failed: ${describeError(error)}`);
    if (method === 'OSSGetSettingsApi') {
      settingsMetrics.recordCounter(method, getSettingsErrorCode(error));
    }
    throw error;
  } finally {
    settingsMetrics.recordDuration(method, 'Latency', monotonicNow() - start);
    settingsMetrics.recordCounter(method, 'SuccessRate', isSuccessful ? 1 : 0);
  }
}

function keepReadable<Name extends SettingName>(
  values: Partial<SettingValues>,
  name: Name,
  value: unknown,
) {
  const schema: v.GenericSchema<unknown, SettingValues[Name]> = valueSchemas[name];
  const parsed = v.safeParse(schema, value);
  if (parsed.success) values[name] = parsed.output;
}

/**
 * Reads and changes a bedside device's own settings, by the device's id in the account. Each
 * operation rejects with a `SettingsError`.
 */
export class OrvelSettingsServiceClient {
  /** Changes a setting. Resolves once the service has accepted the value. */
  setSetting = <Name extends SettingName>(
    resourceType: ResourceType,
    deviceAccountId: string,
    settingName: Name,
    value: SettingValues[Name],
  ): Promise<void> =>
    measured('OSSSetSettingApi', async () => {
      const parameters = { resourceType, deviceAccountId, settingName };
      const body = { settingValue: { value } };
      await askSettingsService(deviceSettingsRoutes.updateSetting, parameters, anyAnswer, { body });
    });

  getSetting = <Name extends SettingName>(
    resourceType: ResourceType,
    deviceAccountId: string,
    settingName: Name,
  ): Promise<{ settingValue: { value: SettingValues[Name] } }> =>
    measured('OSSGetSettingApi', () => {
      const value: v.GenericSchema<unknown, SettingValues[Name]> = valueSchemas[settingName];
      return askSettingsService(
        deviceSettingsRoutes.getSetting,
        { resourceType, deviceAccountId, settingName },
        v.object({ settingValue: v.object({ value }) }),
      );
    });

  /**
   * Reads settings by their names. Those that the device lacks, or that are invalid, are left out.
   */
  getSettings = (
    resourceType: ResourceType,
    deviceAccountId: string,
    settingNames: readonly SettingName[],
  ): Promise<Partial<SettingValues>> =>
    measured('OSSGetSettingsApi', async () => {
      const { settings } = await askSettingsService(
        deviceSettingsRoutes.getSettings,
        { resourceType, deviceAccountId },
        Answer,
        { query: { names: settingNames.join(',') } },
      );

      const values: Partial<SettingValues> = {};
      for (const { name, settingValue } of settings) {
        const asked = settingNames.find((settingName) => settingName === name);
        if (asked) keepReadable(values, asked, settingValue.value);
      }
      return values;
    });
}
