import { createContext, useContext } from 'react';

/**
 * The alarms join the application twice: once for the settings tab and the next alarm on home, once
 * for the other tabs and the set-up. All else is the same, and each part is given its registration.
 */
export const registrations = {
  deviceIntegration: {
    domainName: 'DeviceIntegration',
    storeField: 'deviceIntegrationDomain',
    resetType: 'RESET_DEVICE_INTEGRATION_STATE',
    metricsService: 'RivuzeDeviceIntegration',
  },
  orvelDeviceAlarms: {
    domainName: 'OrvelDeviceAlarms',
    storeField: 'orvelDeviceAlarmsDomain',
    resetType: 'RESET_ORVEL_DEVICE_ALARMS_STATE',
    metricsService: 'RivuzeOrvelDeviceAlarms',
  },
} as const;

export type AlarmsRegistration = (typeof registrations)[keyof typeof registrations];

/** Each manifest puts its own around its pages. */
export const AlarmsRegistrationContext = createContext<AlarmsRegistration>(
  registrations.orvelDeviceAlarms,
);

export const useAlarmsRegistration = () => useContext(AlarmsRegistrationContext);
