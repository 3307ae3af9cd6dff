import { Circle } from 'react-native-svg';

import { importSvg, pictureTones } from '#ui/icons';

/** Not drawn yet: a disc of the right size. */
function undrawn(width: number, height = width) {
  const draw = () => (
    <Circle
      cx={width / 2}
      cy={height / 2}
      r={Math.min(width, height) / 2}
      fill={pictureTones.night.light}
    />
  );
  return importSvg({ width, height, draw });
}

// What a night can be instead of a score. All three take the ring's place.
export const SleepProcess = undrawn(160);
export const SleepNullCore = undrawn(160);
export const IconSleepSimplified = undrawn(160);

export const SleepEmptyChart = undrawn(240, 120);
/** Behind the ring of a great score, and a fifth wider. */
export const SleepFirework = undrawn(192);
/** Across the page about the score. */
export const SleepSheepBand = undrawn(360, 120);

// The education carousel's.
export const SleepEducationCard0 = undrawn(240, 180);
export const SleepEducationCard1 = undrawn(240, 180);
export const SleepEducationCard2 = undrawn(240, 180);
export const SleepEducationCard3 = undrawn(240, 180);
export const SleepEducationEndCap = undrawn(240, 180);

// The feed's education cards: as wide as the card.
export const GettingStartedCard1 = undrawn(320, 180);
export const GettingStartedCard2 = undrawn(320, 180);
export const GettingStartedCard3 = undrawn(320, 180);
export const GettingStartedCard4 = undrawn(320, 180);

// Icons.
export const IconSleepBrand = undrawn(24);
export const IconSleepSpace450 = undrawn(24);
export const IconAsleep = undrawn(24);
export const IconFallAsleep = undrawn(24);
export const IconAwake = undrawn(24);
export const IconBrightness = undrawn(24);
export const IconHumidity = undrawn(24);
export const IconTemperature = undrawn(24);
export const IconSinglesVolume = undrawn(24);
export const IconSinglesVideo = undrawn(24);
export const IconSinglesTimer = undrawn(24);
export const IconSinglesGoal = undrawn(24);
export const IconVoteUp = undrawn(50);
export const IconVoteDown = undrawn(50);
