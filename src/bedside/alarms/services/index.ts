import { type AlarmsRegistration, registrations } from '#bedside/alarm-state';

import type { AlarmServices } from './AlarmServices';

/** Creates clients that are loaded with the first request. All their functions answer promises. */
function createLazyServices(registration: AlarmsRegistration): AlarmServices {
  let loading: Promise<AlarmServices> | undefined;

  async function load(): Promise<AlarmServices> {
    try {
      loading ??= import('./createServices').then((code) => code.createServices(registration));
      return await loading;
    } catch (error) {
      // The load has failed, so the next request tries again.
      loading = undefined;
      throw error;
    }
  }

  function lazyClient<Name extends keyof AlarmServices>(name: Name): AlarmServices[Name] {
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- It passes all on to the real one.
    return new Proxy({} as AlarmServices[Name], {
      get(_, operation) {
        if (typeof operation === 'symbol' || operation === 'then') return undefined;
        return async (...args: unknown[]): Promise<unknown> => {
          const client = (await load())[name];
          const call: unknown = Reflect.get(client, operation);
          return typeof call === 'function' ? Reflect.apply(call, client, args) : call;
        };
      },
    });
  }

  return {
    alarmApi: lazyClient('alarmApi'),
    notificationsApi: lazyClient('notificationsApi'),
    devicesApi: lazyClient('devicesApi'),
    wakeLightSettingsApi: lazyClient('wakeLightSettingsApi'),
    orvelSettingsApi: lazyClient('orvelSettingsApi'),
    alarmDefaultPersonApi: lazyClient('alarmDefaultPersonApi'),
    smartLightsApi: lazyClient('smartLightsApi'),
  };
}

const services = new Map<AlarmsRegistration, AlarmServices>(
  Object.values(registrations).map((one) => [one, createLazyServices(one)]),
);

/** The clients of a registration. They only differ in the names of their metrics. */
export function servicesOf(registration: AlarmsRegistration): AlarmServices {
  return services.get(registration) ?? createLazyServices(registration);
}

/** The set-up uses these clients. */
export const { wakeLightSettingsApi, smartLightsApi } = servicesOf(registrations.orvelDeviceAlarms);
