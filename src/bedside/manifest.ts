import type { Endpoint } from '#bedside/alarms';
import type { GuideSection } from '#bedside/guide';
import { afterFirstFigures } from '#core/lifecycle';
import { loadWhenShown, type DomainManifest, type PageEntry } from '#core/manifest';
import { lazyListener } from '#home/contract';
import type { OobeWorkflowFactory } from '#onboarding/progress';

import { nocturoActionCreators, nocturoReducer, nocturoShouldHandleAction } from './store';

declare module '#core/navigation' {
  interface PageParams {
    // The pages of the set-up. They show the state of one flow, and so have no parameters:
    NocturoSideOfBedPage: undefined;
    NocturoPlacementPage: undefined;
    NocturoConnectionStartPage: undefined;
    NocturoBluetoothPermissionPage: undefined;
    NocturoLocationPermissionPage: undefined;
    NocturoBTConnectionPage: undefined;
    NocturoNetworkListPage: undefined;
    NocturoWifiLoginPage: undefined;
    NocturoWifiLearnMorePage: undefined;
    NocturoWifiConnectionPage: undefined;
    NocturoWifiConnectionErrorPage: undefined;
    NocturoWakeUpTimePage: undefined;
    NocturoFirstAlarmPage: undefined;

    // The pages of the device's settings:
    NocturoSettingsStarterPage: undefined;
    NocturoDeviceDetailsPage: undefined;
    /** The device's id in the account. It's the same in the next two entries. */
    NocturoClockSettingPage: { deviceIdentifier: string; isALSAdjustmentSupported: boolean };
    NocturoAccessibilityPage: { deviceIdentifier: string };
    NocturoTimeZoneSettingPage: { deviceIdentifier: string; endpoint: Endpoint };
    NocturoAboutMyDevicePage: { deviceSerialNumber: string; firmwareVersion: string };

    // The guide:
    NocturoQuickStartGuidePage: { scrollTo?: GuideSection } | undefined;
    NocturoTipsAndTricks: undefined;
  }
}

/** Creates a page of the set-up. Leaving any of them would lose the whole set-up. */
const setUpPage = (load: Parameters<typeof loadWhenShown>[0]): PageEntry => ({
  screen: loadWhenShown(load),
  holdsWork: true,
});

const setUpPages = {
  NocturoSideOfBedPage: setUpPage(() => import('./set-up/start/NocturoSideOfBedPage')),
  NocturoPlacementPage: setUpPage(() => import('./set-up/start/NocturoPlacementPage')),
  NocturoConnectionStartPage: setUpPage(() => import('./set-up/start/NocturoConnectionStartPage')),
  NocturoBluetoothPermissionPage: setUpPage(
    () => import('./set-up/discovery/NocturoBluetoothPermissionPage'),
  ),
  NocturoLocationPermissionPage: setUpPage(
    () => import('./set-up/discovery/NocturoLocationPermissionPage'),
  ),
  NocturoBTConnectionPage: setUpPage(() => import('./set-up/discovery/NocturoBTConnectionPage')),
  NocturoNetworkListPage: setUpPage(() => import('./set-up/wifi/NocturoNetworkListPage')),
  NocturoWifiLoginPage: setUpPage(() => import('./set-up/wifi/NocturoWifiLoginPage')),
  // This page only lies above the one that asks for the password.
  NocturoWifiLearnMorePage: {
    screen: loadWhenShown(() => import('./set-up/wifi/NocturoWifiLearnMorePage')),
  },
  NocturoWifiConnectionPage: setUpPage(() => import('./set-up/wifi/NocturoWifiConnectionPage')),
  NocturoWifiConnectionErrorPage: setUpPage(
    () => import('./set-up/wifi/NocturoWifiConnectionErrorPage'),
  ),
  NocturoWakeUpTimePage: setUpPage(() => import('./set-up/start/NocturoWakeUpTimePage')),
  NocturoFirstAlarmPage: setUpPage(() => import('./set-up/first-alarm/NocturoFirstAlarmPage')),
};

/**
 * The name of the set-up's workflow, equal to `WorkflowName.bedside`. That isn't imported, because
 * its room isn't needed at the start.
 */
const SET_UP_WORKFLOW = 'NocturoOobeWorkflow';

const createWorkflow: OobeWorkflowFactory = ({ onComplete }) => ({
  name: SET_UP_WORKFLOW,
  getNavigator: () =>
    loadWhenShown(async () => {
      const { createSetUpNavigator } = await import('./set-up/start/createSetUpNavigator');
      return { default: createSetUpNavigator(setUpPages, () => onComplete(SET_UP_WORKFLOW)) };
    }),
});

const settingsPage = {
  screen: loadWhenShown(() => import('./device-settings/home/NocturoSettingsStarterPage')),
};

// The manifest of the bedside device. This file runs at every start, so whatever draws or fetches
// is loaded only when it is needed.
export const nocturoManifest = {
  name: 'Nocturo',
  pages: {
    ...setUpPages,
    NocturoSettingsStarterPage: settingsPage,
    NocturoDeviceDetailsPage: settingsPage,
    NocturoClockSettingPage: {
      screen: loadWhenShown(() => import('./device-settings/clock/NocturoClockSettingPage')),
    },
    NocturoAccessibilityPage: {
      screen: loadWhenShown(() => import('./device-settings/home/NocturoAccessibilityPage')),
    },
    NocturoTimeZoneSettingPage: {
      screen: loadWhenShown(() => import('./device-settings/home/NocturoTimeZoneSettingPage')),
    },
    NocturoAboutMyDevicePage: {
      screen: loadWhenShown(() => import('./device-settings/home/NocturoAboutMyDevicePage')),
    },

    NocturoQuickStartGuidePage: {
      screen: loadWhenShown(() => import('./guide/quick-start/NocturoQuickStartGuidePage')),
    },
    NocturoTipsAndTricks: {
      screen: loadWhenShown(() => import('./guide/tips/NocturoTipsAndTricksPage')),
    },
  },
  debugPages: {},
  setupWorkflows: { [SET_UP_WORKFLOW]: { createWorkflow } },
  store: {
    domainFieldName: 'nocturoDomain',
    reducer: nocturoReducer,
    actionCreators: nocturoActionCreators,
    shouldHandleAction: nocturoShouldHandleAction,
  },
  homePageUpdateListener: lazyListener('Nocturo', () => import('./feed/home/listener')),

  async initialize() {
    await afterFirstFigures();
    (await import('./startBedside')).startBedside();
  },
} satisfies DomainManifest;
