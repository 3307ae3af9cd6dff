import { liveWorkoutLocalization } from '#live-workout/strings';

export interface LiveWorkoutTimerText {
  /** The time as "mm:ss", or as "hh:mm:ss" from an hour on. */
  text: string;
  accessibilityText: string;
  type: 'above-an-hour' | 'below-an-hour';
}

/** Formats a number of whole seconds. */
export function liveWorkoutTimerDurationFormatter(seconds: number): LiveWorkoutTimerText {
  const parts = [
    { unit: 'hour', amount: Math.floor(seconds / 3600) },
    { unit: 'minute', amount: Math.floor((seconds % 3600) / 60) },
    { unit: 'second', amount: seconds % 60 },
  ] as const;
  const isAboveAnHour = seconds >= 3600;
  const shown = isAboveAnHour ? parts : parts.slice(1);

  const speak = ({ unit, amount }: (typeof parts)[number]) => {
    const form = amount > 1 ? 'plural' : 'singular';
    return `${amount} ${liveWorkoutLocalization.getString(`live_workoit_${unit}_unit_${form}`)}`;
  };
  return {
    text: shown.map(({ amount }) => String(amount).padStart(2, '0')).join(':'),
    accessibilityText: shown.map(speak).join(' '),
    type: isAboveAnHour ? 'above-an-hour' : 'below-an-hour',
  };
}
