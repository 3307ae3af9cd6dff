import type { ShakeGestureEvents } from '#native';

import { simulateModule } from '../bridge/simulateModule';
import { appState } from './appState';

const { emit } = simulateModule<object, ShakeGestureEvents>('ShakeGesture', {});

export const shakeGesture = {
  /** Somebody shakes the phone. Only the application in front hears of it. */
  shake() {
    if (appState.current() === 'active') emit('Shake', null);
  },
};
