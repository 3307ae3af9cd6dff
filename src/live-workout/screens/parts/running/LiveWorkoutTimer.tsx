import { useEffect, useReducer } from 'react';

import { liveWorkoutTimerDurationFormatter, type LiveWorkoutTime } from '#live-workout/engine';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { ONE_SECOND_MS } from '#platform/utilities';
import { ClockText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

export interface LiveWorkoutTimerProps {
  isTimerActive: boolean;
  startTime: LiveWorkoutTime;
  /** When the present pause began. The timer stops there. */
  pauseStartTime?: LiveWorkoutTime;
  /** The total length of the pauses that have ended. */
  pausedSeconds: number;
}

function getActiveMilliseconds(props: LiveWorkoutTimerProps): number {
  const { isTimerActive, startTime, pauseStartTime, pausedSeconds } = props;
  const until = !isTimerActive && pauseStartTime ? Date.parse(pauseStartTime) : Date.now();
  // If the clock was set back, the time would be negative.
  return Math.max(0, until - Date.parse(startTime) - pausedSeconds * ONE_SECOND_MS);
}

/**
 * The active time. It's calculated from the clock each time, so that it's right after the phone has
 * slept.
 */
export function LiveWorkoutTimer(props: LiveWorkoutTimerProps) {
  const { isTimerActive } = props;
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const milliseconds = getActiveMilliseconds(props);

  // The timer redraws at the end of the second that it shows.
  useEffect(() => {
    if (!isTimerActive) return undefined;
    const timer = setTimeout(redraw, ONE_SECOND_MS - (milliseconds % ONE_SECOND_MS));
    return () => clearTimeout(timer);
  });

  const { text, accessibilityText } = liveWorkoutTimerDurationFormatter(
    Math.floor(milliseconds / ONE_SECOND_MS),
  );
  return (
    <ClockText
      aria-label={liveWorkoutLocalization.getString('live_workout_timer_accessibility_label', {
        time: accessibilityText,
      })}
      style={[rivuzeFontsV2.numberLarge, { color: rivuzeColorsV2.coreWhite }]}
    >
      {text}
    </ClockText>
  );
}
