import type { ScreenAudio, Timeouts } from '#camera-workouts/base';

/** Not built yet: it's silent. */
export function playChimeSound(_audio: ScreenAudio, _timeouts: Timeouts): void {}
