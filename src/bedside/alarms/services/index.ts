import { registrations, type AlarmsRegistration } from '../registrations';
import type { AlarmServices } from './AlarmServices';

const clientNames = [
  'alarmApi',
  'notificationsApi',
  'devicesApi',
  'wakeLightSettingsApi',
  'orvelSettingsApi',
  'alarmDefaultPersonApi',
  'smartLightsApi',
] as const satisfies readonly (keyof AlarmServices)[];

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

  const clients = clientNames.map((name): [string, unknown] => {
    const handlers: ProxyHandler<object> = {
      get(_, operation) {
        if (typeof operation === 'symbol' || operation === 'then') return undefined;
        return async (...args: unknown[]): Promise<unknown> => {
          const client = (await load())[name];
          const call: unknown = Reflect.get(client, operation);
          return typeof call === 'function' ? Reflect.apply(call, client, args) : call;
        };
      },
    };
    return [name, new Proxy({}, handlers)];
  });
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- `createServices` has the same names.
  return Object.fromEntries(clients) as AlarmServices;
}

const services = new Map<AlarmsRegistration, AlarmServices>(
  Object.values(registrations).map((one) => [one, createLazyServices(one)]),
);

/** The clients of a registration, which differ in where their metrics go. */
export function servicesOf(registration: AlarmsRegistration): AlarmServices {
  return services.get(registration) ?? createLazyServices(registration);
}

/** Those of the set-up. */
export const {
  alarmApi,
  notificationsApi,
  devicesApi,
  wakeLightSettingsApi,
  orvelSettingsApi,
  alarmDefaultPersonApi,
  smartLightsApi,
} = servicesOf(registrations.orvelDeviceAlarms);
