import { type AlarmsRegistration, registrations } from '#bedside/alarm-state';

import type { AlarmServices } from './AlarmServices';

/** The real clients are loaded with the first request, and answer only with promises. */
function createLazyServices(registration: AlarmsRegistration): AlarmServices {
  let loading: Promise<AlarmServices> | undefined;

  async function load(): Promise<AlarmServices> {
    try {
      loading ??= import('./createServices').then((code) => code.createServices(registration));
      return await loading;
    } catch (error) {
      // The next request tries again.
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

/** The clients of a registration, which differ in where their metrics go. */
export function servicesOf(registration: AlarmsRegistration): AlarmServices {
  return services.get(registration) ?? createLazyServices(registration);
}

/** Those of the set-up. */
export const { wakeLightSettingsApi, smartLightsApi } = servicesOf(registrations.orvelDeviceAlarms);
