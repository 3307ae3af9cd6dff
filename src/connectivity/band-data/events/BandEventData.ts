import type { IBandEvent, IBiometricDataPoint } from '#native/band-messages';

export interface EventMetadata {
  /** The time in milliseconds since the epoch. */
  timestamp: number;
  /**
   * The difference between local time and UTC in hours, with fractions. It's positive when local
   * time is ahead.
   */
  timezoneOffset: number;
}

type ThesselEventContainer = { thesselFactor: number };
type PbEventContainer = { event: IBandEvent };
type EventContainer = ThesselEventContainer | PbEventContainer;

/** An event that the band has recorded. */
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

/** The event's data point, or an empty one. */
export const dataPointOf = (data: BandEventData) =>
  bandEventOf(data)?.biometricDataPoint ?? NO_DATA_POINT;

export const sleepTransitionOf = (data: BandEventData) =>
  bandEventOf(data)?.sleepDomainTransitionEventV1;
