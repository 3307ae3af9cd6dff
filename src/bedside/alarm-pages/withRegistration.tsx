import type { ComponentType } from 'react';

import { AlarmsRegistrationContext, type AlarmsRegistration } from '#bedside/alarm-state';

/** Wraps a screen, which then reads and changes the alarms of that registration. */
export function withRegistration(registration: AlarmsRegistration, Screen: ComponentType) {
  return function RegisteredScreen() {
    return (
      <AlarmsRegistrationContext value={registration}>
        <Screen />
      </AlarmsRegistrationContext>
    );
  };
}
