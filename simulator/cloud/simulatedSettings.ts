import { services, type ServiceName } from './services/services';

type SettingName = {
  [Name in ServiceName]: keyof (typeof services)[Name]['settings'];
}[ServiceName];

/** The hosts and keys that a build needs to reach the simulated services. */
export const simulatedSettings: Readonly<Record<SettingName, string>> = Object.assign(
  {},
  ...Object.values(services).map((service) => service.settings),
);
