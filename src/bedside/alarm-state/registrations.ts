import { createContext, useContext } from 'react';

/**
 * The two registrations of the alarms: one for the settings tab and the next alarm on home, one for
 * the other tabs and the set-up. They only differ in names, and each part gets its own.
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

/** The registration of the present page, which its manifest provides. */
export const AlarmsRegistrationContext = createContext<AlarmsRegistration>(
  registrations.orvelDeviceAlarms,
);

export const useAlarmsRegistration = () => useContext(AlarmsRegistrationContext);
