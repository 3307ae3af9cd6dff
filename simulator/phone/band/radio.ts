import { simulatedState } from '#simulator/state';

/** The phone's Bluetooth switch. `bluetooth.ts` moves it, and tells the bands. */
export const radio = simulatedState('phone.bluetooth', () => ({ isOn: true }));
