import type { DateTime } from 'luxon';

import { MINUTE, type Span } from './calendar';
import { createDice } from './createDice';

export interface NightReadings {
  /** How far the skin's temperature was from its usual one, in degrees. */
  skinDeviation: number;
  room: {
    celsius: number;
    humidityPercent: number;
    lux: number;
    /** The times when the light was on, in order. */
    lightsOn: Span[];
  };
}

/** Other measurements of the night that ends on that day. */
export function readingsOfNight(personId: string, day: DateTime, inBed: Span): NightReadings {
  const roll = createDice('bedroom', personId, day);
  const lightCount = Math.floor(roll(0, 4));
  const share = (inBed.end - inBed.start) / (lightCount + 1);

  return {
    skinDeviation: roll(-0.6, 0.6),
    room: {
      celsius: roll(17.5, 21.5),
      humidityPercent: roll(40, 58),
      lux: roll(1, 3) + 2 * lightCount,
      lightsOn: Array.from({ length: lightCount }, (_, index) => {
        const start = inBed.start + (index + roll(0.5, 0.9)) * share;
        return { start, end: start + roll(3, 20) * MINUTE };
      }),
    },
  };
}
