import {
  deviceIntegrationActionCreators,
  deviceIntegrationSlice,
  orvelDeviceAlarmsActionCreators,
  orvelDeviceAlarmsSlice,
  registrations,
  type AlarmsRegistration,
  type Endpoint,
} from '#bedside/alarms';
import { afterFirstScreen } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest } from '#core/manifest';
import { dispatch } from '#core/store';
import { subscribeToPersonChange } from '#platform/authentication';

import { withRegistration } from './withRegistration';

declare module '#core/navigation' {
  interface PageParams {
    AlarmsHomePage: { endpoint: Endpoint };
    AlarmsSettingsPage: { endpoint: Endpoint };
    SunsetLightSettingsPage: {
      endpoint: Endpoint;
      /** In minutes. */
      sunsetLightDuration: number;
      /** In percent. */
      sunsetLightBrightness: number;
    };
    BedtimeSettingsPage: undefined;
    SleepSettingsPage: undefined;
    DeviceIntegrationHelloWorld: { name?: string };
    OrvelDeviceAlarmsHelloWorld: { name?: string };
  }
}

const screens = {
  AlarmsHomePage: loadWhenShown(() => import('./home/AlarmsHomePage')),
  AlarmsSettingsPage: loadWhenShown(() => import('./settings/AlarmsSettingsPage')),
  SunsetLightSettingsPage: loadWhenShown(() => import('./settings/SunsetLightSettingsPage')),
  BedtimeSettingsPage: loadWhenShown(() => import('./settings/BedtimeSettingsPage')),
  SleepSettingsPage: loadWhenShown(() => import('./settings/SleepSettingsPage')),
};

function pagesOf(registration: AlarmsRegistration) {
  const entryOf = (name: keyof typeof screens) => ({
    screen: withRegistration(registration, screens[name]),
  });
  return {
    AlarmsHomePage: entryOf('AlarmsHomePage'),
    AlarmsSettingsPage: entryOf('AlarmsSettingsPage'),
    SunsetLightSettingsPage: entryOf('SunsetLightSettingsPage'),
    BedtimeSettingsPage: entryOf('BedtimeSettingsPage'),
    SleepSettingsPage: entryOf('SleepSettingsPage'),
  };
}

const HelloWorldPage = loadWhenShown(() => import('./debug/HelloWorldPage'));

const debugScreens = {
  PageWithoutProps: loadWhenShown(async () => ({
    default: (await import('#ui/pages')).PageWithoutProps,
  })),
  AlarmsDebugPage: loadWhenShown(() => import('./debug/AlarmsDebugPage')),
  LightsDebugPage: loadWhenShown(() => import('./debug/LightsDebugPage')),
  DeviceInformationDebugPage: loadWhenShown(() => import('./debug/DeviceInformationDebugPage')),
};

const debugPagesOf = (registration: AlarmsRegistration) =>
  Object.fromEntries(
    Object.entries(debugScreens).map(([name, screen]) => [
      name,
      { screen: withRegistration(registration, screen) },
    ]),
  );

/** Its pages open in the settings tab. */
export const deviceIntegrationManifest = {
  name: registrations.deviceIntegration.domainName,
  pages: pagesOf(registrations.deviceIntegration),
  debugPages: {
    ...debugPagesOf(registrations.deviceIntegration),
    DeviceIntegrationHelloWorld: { screen: HelloWorldPage },
    DeviceDeregistrationDebugPage: {
      screen: loadWhenShown(() => import('./debug/DeviceDeregistrationDebugPage')),
    },
  },
  store: {
    domainFieldName: registrations.deviceIntegration.storeField,
    actionCreators: deviceIntegrationActionCreators,
    ...deviceIntegrationSlice,
  },
  async initialize() {
    const forget = () => dispatch(deviceIntegrationActionCreators.resetDeviceIntegrationState());
    forget();
    subscribeToPersonChange(forget);

    await afterFirstScreen();
    (await import('./startAlarmPages')).startAlarmPages();
  },
} satisfies DomainManifest;

/** Its pages open in the other tabs. */
export const orvelDeviceAlarmsManifest = {
  name: registrations.orvelDeviceAlarms.domainName,
  pages: pagesOf(registrations.orvelDeviceAlarms),
  debugPages: {
    ...debugPagesOf(registrations.orvelDeviceAlarms),
    OrvelDeviceAlarmsHelloWorld: { screen: HelloWorldPage },
  },
  store: {
    domainFieldName: registrations.orvelDeviceAlarms.storeField,
    actionCreators: orvelDeviceAlarmsActionCreators,
    ...orvelDeviceAlarmsSlice,
  },
  initialize() {
    const forget = () => dispatch(orvelDeviceAlarmsActionCreators.resetOrvelDeviceAlarmsState());
    forget();
    subscribeToPersonChange(forget);
  },
} satisfies DomainManifest;
