import {
  deviceIntegrationActionCreators,
  deviceIntegrationSlice,
  orvelDeviceAlarmsActionCreators,
  orvelDeviceAlarmsSlice,
  registrations,
  type AlarmsRegistration,
} from '#bedside/alarm-state';
import type { Endpoint } from '#bedside/alarms';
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
      /** The duration in minutes. */
      sunsetLightDuration: number;
      /** The brightness in percent. */
      sunsetLightBrightness: number;
    };
    BedtimeSettingsPage: undefined;
    SleepSettingsPage: undefined;
    DeviceIntegrationHelloWorld: { name?: string };
    OrvelDeviceAlarmsHelloWorld: { name?: string };
  }
}

/** Creates a page's entry. Its screen gets this registration. */
const pageOf =
  (registration: AlarmsRegistration) => (load: Parameters<typeof loadWhenShown>[0]) => ({
    screen: withRegistration(registration, loadWhenShown(load)),
  });

function pagesOf(registration: AlarmsRegistration) {
  const page = pageOf(registration);
  return {
    AlarmsHomePage: page(() => import('./home/AlarmsHomePage')),
    AlarmsSettingsPage: page(() => import('./settings/AlarmsSettingsPage')),
    SunsetLightSettingsPage: page(() => import('./settings/SunsetLightSettingsPage')),
    BedtimeSettingsPage: page(() => import('./settings/BedtimeSettingsPage')),
    SleepSettingsPage: page(() => import('./settings/SleepSettingsPage')),
  };
}

const HelloWorldPage = loadWhenShown(() => import('./developer/HelloWorldPage'));

function debugPagesOf(registration: AlarmsRegistration) {
  const page = pageOf(registration);
  return {
    PageWithoutProps: page(async () => ({
      default: (await import('#ui/pages')).PageWithoutProps,
    })),
    AlarmsDebugPage: page(() => import('./developer/AlarmsDebugPage')),
    LightsDebugPage: page(() => import('./developer/LightsDebugPage')),
    DeviceInformationDebugPage: page(() => import('./developer/DeviceInformationDebugPage')),
  };
}

/** The alarm pages of the settings tab. */
export const deviceIntegrationManifest = {
  name: registrations.deviceIntegration.domainName,
  pages: pagesOf(registrations.deviceIntegration),
  debugPages: {
    ...debugPagesOf(registrations.deviceIntegration),
    DeviceIntegrationHelloWorld: { screen: HelloWorldPage },
    DeviceDeregistrationDebugPage: {
      screen: loadWhenShown(() => import('./developer/DeviceDeregistrationDebugPage')),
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

/** The alarm pages of the other tabs. */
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
