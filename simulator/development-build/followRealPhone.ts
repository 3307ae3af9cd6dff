import { AppState } from 'react-native';

import { simulatedPhone } from '#simulator/phone';

/** Leaving the application, and coming back to it, is the one thing that really happens. */
export function followRealPhone(): void {
  AppState.addEventListener('change', (status) => {
    const isKnown = status === 'active' || status === 'background';
    simulatedPhone.appState.set(isKnown ? status : 'inactive');
  });
}
