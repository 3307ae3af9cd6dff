import { BehaviorSubject } from 'rxjs';

import {
  checkNetworkStatus,
  getSettingsErrorCode,
  lastSettings,
  OrvelSettingsServiceClient,
  SETTING_KEY_MAP,
  settingsMetrics,
  TAG,
  type SettingsErrorCode,
  type SettingValues,
} from '#bedside/device';
import { createPersonMemory } from '#platform/authentication';
import {
  createLogger,
  createSerialQueue,
  describeError,
  monotonicNow,
  sleep,
  useBehaviorSubject,
} from '#platform/utilities';

import { changeableSettings, type ChangeableSetting } from './changeableSettings';

const log = createLogger(TAG);
const service = new OrvelSettingsServiceClient();

export interface SettingsFailure {
  setting: ChangeableSetting;
  code: SettingsErrorCode;
}

export interface KnownSettings {
  /** Whether all settings have been requested. */
  areRead: boolean;
  /** The present values, as last chosen or read. Missing ones aren't known. */
  values: Readonly<Partial<SettingValues>>;
  /** Settings that wait for the service, with an entry for each wait. */
  busy: readonly ChangeableSetting[];
  /**
   * The last failure. The page in front shows it, because the one with the change may be closed.
   */
  failure?: SettingsFailure;
}

// The names of the settings to read. The volume is among the alarm settings instead.
const NAMES = Object.values(SETTING_KEY_MAP).filter(
  (name) => name !== SETTING_KEY_MAP.ALARM_VOLUME,
);

/** How long the device needs to adapt its brightness. */
const SETTLING_MS = 300;

function createSettings(deviceAccountId: string) {
  const known = new BehaviorSubject<KnownSettings>({ areRead: false, values: {}, busy: [] });
  const queues = new Map(NAMES.map((name) => [name, createSerialQueue()]));
  /** The last values that the service has answered or accepted. */
  let accepted: KnownSettings['values'] = {};
  let changeCount = 0;
  const latestChanges = new Map<ChangeableSetting, number>();

  const update = (fields: Partial<KnownSettings>) => known.next({ ...known.value, ...fields });
  const show = (values: KnownSettings['values']) =>
    update({ values: { ...known.value.values, ...values } });

  async function inTurn(name: ChangeableSetting, task: () => Promise<void>): Promise<void> {
    update({ busy: [...known.value.busy, name] });
    try {
      await queues.get(name)?.(task);
    } finally {
      const { busy } = known.value;
      update({ busy: busy.toSpliced(busy.indexOf(name), 1) });
    }
  }

  const changesUnderWay = () =>
    Promise.all(Array.from(queues.values(), (queue) => queue(async () => {})));

  return {
    known,

    /** Reads all settings again. Rejects with a `SettingsError`. */
    async load(): Promise<void> {
      const last = lastSettings.open(deviceAccountId);
      update({ failure: undefined });
      const recalled = known.value.areRead ? undefined : await last.recall();
      if (recalled) {
        accepted = recalled;
        // The stored values show until the service has answered.
        update({ values: recalled, areRead: true });
      }
      for (;;) {
        await changesUnderWay();
        const before = changeCount;
        const values = await service.getSettings('devices', deviceAccountId, NAMES);
        // The answer is outdated if a change was made meanwhile. It would put the switch back.
        if (before !== changeCount) continue;
        accepted = values;
        void last.keep(values);
        return update({ values, areRead: true });
      }
    },

    /**
     * Changes a setting. The new value shows at once. If it isn't accepted, the last accepted one
     * comes back, and the answer is false.
     */
    async change<Name extends ChangeableSetting>(
      name: Name,
      value: SettingValues[Name],
    ): Promise<boolean> {
      const { metric, logName } = changeableSettings[name];
      const last = lastSettings.open(deviceAccountId);
      const start = monotonicNow();
      const change = ++changeCount;
      latestChanges.set(name, change);
      show({ [name]: value });

      let isAccepted = false;
      try {
        await inTurn(name, async () => {
          await checkNetworkStatus();
          await service.setSetting('devices', deviceAccountId, name, value);
          accepted = { ...accepted, [name]: value };
          void last.keep(accepted);
        });
        isAccepted = true;
      } catch (error) {
        const code = getSettingsErrorCode(error);
        log.error(`set ${logName} API failed ${describeError(error)}`);
        settingsMetrics.recordCounter(metric, code);
        update({ failure: { setting: name, code } });
      }
      // If the same setting was changed again, that change decides what shows.
      if (latestChanges.get(name) === change) show({ [name]: accepted[name] });
      settingsMetrics.recordDuration(metric, 'Latency', monotonicNow() - start);
      settingsMetrics.recordCounter(metric, 'SuccessRate', isAccepted ? 1 : 0);
      return isAccepted;
    },

    /** Reads a value that the device changes by itself. If that fails, the present one stays. */
    async readBack(name: ChangeableSetting): Promise<void> {
      try {
        await inTurn(name, async () => {
          await sleep(SETTLING_MS);
          const { settingValue } = await service.getSetting('devices', deviceAccountId, name);
          show({ [name]: settingValue.value });
        });
      } catch (error) {
        log.warn(
          `The device's own ${changeableSettings[name].logName} is unknown: ${describeError(error)}`,
        );
      }
    },

    dismissFailure: () => update({ failure: undefined }),
  };
}

type SettingsOfDevice = ReturnType<typeof createSettings>;

const memory = createPersonMemory(() => new Map<string, SettingsOfDevice>());

/** The settings of a device. All pages share the same object. */
export function settingsOfDevice(deviceAccountId: string): SettingsOfDevice {
  const devices = memory.get();
  const settings = devices.get(deviceAccountId) ?? createSettings(deviceAccountId);
  devices.set(deviceAccountId, settings);
  return settings;
}

export const useKnownSettings = (deviceAccountId: string): KnownSettings =>
  useBehaviorSubject(settingsOfDevice(deviceAccountId).known)[0];
