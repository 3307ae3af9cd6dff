import { sanitizeMetricString } from '#platform/metrics';

import { homePageMetrics } from './recorders';

export const CARD_REGISTERED = 'CardRegistered';
export const CARD_DATA_LOADED = 'CardDataLoaded';
export const CARD_DATA_LOADER_COMPLETED = 'CardDataLoaderCompleted';
export const CARD_BLOCKED = 'CardBlocked';

/** How one run of a listener ended. An empty batch counts as data. */
export type RunStatus =
  | 'FullyLoadedWithData'
  | 'FullyLoadedWithoutData'
  | 'TimeoutWithData'
  | 'TimeoutWithoutData'
  | 'TimeoutBackground'
  | 'RequestChanged'
  | 'Error';

/** The domain has said all that it had to say. */
export const isWholeRun = (status: RunStatus): boolean => status.startsWith('FullyLoaded');

export interface CardDimensions {
  domain: string;
  slot?: string;
  /** The registered key. */
  key?: string;
  instanceType?: string;
}

const DIMENSIONS = ['domain', 'slot', 'key', 'instanceType'] as const;

/**
 * Records a metric for all cards, and again with its dimensions: "Count" and
 * "Count.domain:Sleep.slot:feed".
 */
function record(method: string, metric: string, dimensions: CardDimensions, value: number): void {
  const parts = DIMENSIONS.flatMap((name) =>
    dimensions[name] ? [`${name}:${dimensions[name]}`] : [],
  );
  homePageMetrics.recordCounter(method, metric, value);
  homePageMetrics.recordCounter(method, sanitizeMetricString([metric, ...parts].join('.')), value);
}

export function recordCountMetric(method: string, dimensions: CardDimensions, count: number): void {
  record(method, 'Count', dimensions, count);
}

/**
 * Records a duration. If it's negative or beyond the limit, it includes time in the background, and
 * is left out.
 */
export function recordDurationMetric(
  method: string,
  dimensions: CardDimensions,
  milliseconds: number,
  limitMs = Infinity,
): void {
  if (milliseconds < 0 || milliseconds > limitMs) return;
  record(method, 'Duration', dimensions, milliseconds);
}

export function recordHomePageRegisterCardMetrics(domain: string, status: RunStatus): void {
  record('HomePageRegisterCard', status, { domain }, 1);
}

export function recordHomePageCardLoadMetrics(dimensions: CardDimensions, status: RunStatus): void {
  record('HomePageCardLoad', status, dimensions, 1);
}
