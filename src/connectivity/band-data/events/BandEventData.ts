import type { IBandEvent, IBiometricDataPoint } from '#native/band-messages';

export interface EventMetadata {
  /** Milliseconds since the epoch. */
  timestamp: number;
  /** How far local time was ahead of UTC, in hours with fractions. */
  timezoneOffset: number;
}

type ThesselEventContainer = { thesselFactor: number };
type PbEventContainer = { event: IBandEvent };
type EventContainer = ThesselEventContainer | PbEventContainer;

/** One thing that the band has recorded. */
export interface BandEventData {
  metadata: EventMetadata;
  eventContainer: EventContainer;
}

export const isThesselEventContainer = (
  container: EventContainer,
): container is ThesselEventContainer => 'thesselFactor' in container;

const isPbEventContainer = (container: EventContainer): container is PbEventContainer =>
  'event' in container;

function bandEventOf({ eventContainer }: BandEventData): IBandEvent | undefined {
  return isPbEventContainer(eventContainer) ? eventContainer.event : undefined;
}

const NO_DATA_POINT: IBiometricDataPoint = {};

/** Empty if the event carries none. */
export const dataPointOf = (data: BandEventData) =>
  bandEventOf(data)?.biometricDataPoint ?? NO_DATA_POINT;

export const sleepTransitionOf = (data: BandEventData) =>
  bandEventOf(data)?.sleepDomainTransitionEventV1;
