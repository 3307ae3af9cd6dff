import type { AudioRequest, AudioSessionModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const applied = simulatedState<AudioRequest | null>('phone.audioSession', () => null, {
  fleeting: true,
});

simulateModule<AudioSessionModule>('AudioSession', { apply: (request) => applied.set(request) });

export const audioSession = {
  lastRequest: () => applied.get(),
};
