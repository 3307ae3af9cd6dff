import type { Intensity } from '../activityPoints';
import { breakdownOf, highestOf, meanOf } from '../dataPoints';
import type { MeasuredSession } from './measuredPart';

const MINUTE_MS = 60_000;
const WARM_UP_MS = 3 * MINUTE_MS;
const PULSE_AT_START = 82;

const AT_INTENSITY = [
  { intensity: 'light', pulse: 92, caloriesPerMinute: 3 },
  { intensity: 'moderate', pulse: 126, caloriesPerMinute: 6.5 },
  { intensity: 'intense', pulse: 168, caloriesPerMinute: 11 },
] as const;

const GAITS: Partial<Record<string, { stepsPerMinute: number; metersPerStep: number }>> = {
  Hiking: { stepsPerMinute: 90, metersPerStep: 0.7 },
  Running: { stepsPerMinute: 160, metersPerStep: 1.05 },
  Walking: { stepsPerMinute: 95, metersPerStep: 0.78 },
};

/**
 * The heart rates of workouts that the phone has led: one every half minute, and none in a pause.
 */
function heartRateGraphOf(session: MeasuredSession, steadyPulse: number) {
  const { heartRates = [] } = session;
  const [start, end] = [Date.parse(session.startTime), Date.parse(session.endTime)];
  const isLed = ['LiveWorkout', 'WorkoutsAI'].includes(session.creationType);
  const stepMs = isLed ? MINUTE_MS / 2 : MINUTE_MS;
  // Else the pulse of a short workout would never reach the intensities that it has.
  const warmUpMs = Math.min(WARM_UP_MS, (end - start) / 4);
  const isPaused = (at: number) =>
    session.activityPause?.some(
      ({ pauseStartTime, pauseEndTime }) =>
        Date.parse(pauseStartTime) <= at && at < Date.parse(pauseEndTime ?? session.endTime),
    );

  const readings = Array.from({ length: Math.ceil((end - start) / stepMs) }, (_, sparseIndex) => {
    const at = start + sparseIndex * stepMs;
    const warmth = 1 - Math.exp((start - at) / warmUpMs);
    const sway = 8 * Math.sin(at / MINUTE_MS / 2.3) + 3 * Math.sin(at / MINUTE_MS / 0.7);
    const usual = Math.round(PULSE_AT_START + (steadyPulse + sway - PULSE_AT_START) * warmth);
    // The band's first reading comes a moment after the start.
    const measured = heartRates.findLast((reading) => reading.at <= at) ?? heartRates[0];
    const value = measured?.value ?? usual;
    return { at, timeString: new Date(at).toISOString(), sparseIndex, value };
  });
  return {
    period: isLed ? 'ThirtySeconds' : 'Minute',
    ...breakdownOf(readings.filter(({ at }) => !isPaused(at))),
  };
}

function distanceFiguresOf(subtype: string, minutes: number) {
  const gait = GAITS[subtype];
  if (!gait) return {};

  const metersPerMinute = gait.stepsPerMinute * gait.metersPerStep;
  return {
    steps: { amount: Math.round(gait.stepsPerMinute * minutes), unit: 'Count' },
    distance: { amount: metersPerMinute * minutes, unit: 'Distance_Meters' },
    pace: { amount: 1000 / metersPerMinute, unit: 'Minute_Kilometer' },
    speed: { amount: metersPerMinute / 60, unit: 'Meter_Second' },
  };
}

/** A band's figures for a workout. Undefined for workouts that were added by hand. */
export function bandFiguresOf(session: MeasuredSession, timeAt: (intensity: Intensity) => number) {
  const weigh = (factorOf: (level: (typeof AT_INTENSITY)[number]) => number) =>
    AT_INTENSITY.reduce((sum, level) => sum + factorOf(level) * timeAt(level.intensity), 0) /
    MINUTE_MS;

  const minutes = weigh(() => 1);
  if (session.creationType === 'Manual' || minutes === 0) return undefined;

  const heartRateGraph = heartRateGraphOf(session, weigh(({ pulse }) => pulse) / minutes);
  const pulse = (join: typeof meanOf) =>
    heartRateGraph.maxDataPoint && {
      amount: join(heartRateGraph.dataPoints),
      unit: 'BeatsPerMinute',
    };

  return {
    ...distanceFiguresOf(session.sessionSubtype, minutes),
    calories: { amount: weigh((level) => level.caloriesPerMinute), unit: 'Energy_Kilocalorie' },
    maxHeartRate: pulse(highestOf),
    averageHeartRate: pulse(meanOf),
    heartRateGraph,
  };
}
