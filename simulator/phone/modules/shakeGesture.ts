import type { ShakeGestureEvents } from '#native';

import { simulateModule } from '../bridge/simulateModule';
import { appState } from './appState';

const { emit } = simulateModule<object, ShakeGestureEvents>('ShakeGesture', {});

export const shakeGesture = {
  /** Shakes the phone. Only an application in front hears of it. */
  shake() {
    if (appState.current() === 'active') emit('Shake', null);
  },
};
