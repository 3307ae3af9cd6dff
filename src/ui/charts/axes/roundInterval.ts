import { ONE_HOUR_MS, ONE_MINUTE_MS } from '#platform/utilities';

const ROUND_FIGURES = [1, 1.5, 2, 2.5, 3, 4, 5, 7.5, 10];
const ROUND_DURATIONS = [
  ...[1, 2, 5, 10, 15, 20, 30].map((minutes) => minutes * ONE_MINUTE_MS),
  ...[1, 2, 3, 4, 5, 6, 8, 10, 12].map((hours) => hours * ONE_HOUR_MS),
];
const HALF_A_DAY = 12 * ONE_HOUR_MS;

function listDurationsAround(duration: number) {
  return [...ROUND_DURATIONS, Math.ceil(duration / HALF_A_DAY) * HALF_A_DAY];
}

function listFiguresAround(figure: number) {
  const power = 10 ** Math.floor(Math.log10(figure));
  return ROUND_FIGURES.map((round) => round * power);
}

/**
 * The interval for an axis that starts at zero and reaches the value in two steps: 5,000 for 9,600.
 * It's a multiple of the finest interval, or equal to that if there is no round one.
 */
export function chooseRoundInterval(value: number, finest: number, isDuration = false): number {
  const half = value / 2;
  if (!(half > finest)) return finest;

  const candidates = isDuration ? listDurationsAround(half) : listFiguresAround(half);
  return candidates.find((round) => round >= half && round % finest === 0) ?? finest;
}
