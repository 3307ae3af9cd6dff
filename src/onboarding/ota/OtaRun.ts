import type { OtaMachine } from './machine/createOtaMachine';

/** The state of updating one band to a supported version. A reset creates a new one. */
export interface OtaRun {
  readonly machine: OtaMachine;
  /** Whether the present hop may finish in the background. "UNKNOWN" until that was checked. */
  currentHopSkippable: 'YES' | 'NO' | 'UNKNOWN';
  /** Whether the person has declined an optional update. Null until they have answered. */
  skippedByUser: boolean | null;
  /**
   * Whether a lost connection before a transfer has already been treated as a restart of the band.
   */
  hasAwaitedReboot?: boolean;
  /** Whether the machine is in an error state because the band was out of reach. */
  isBandAway: boolean;
  /** How often the band has returned from there, and the update was retried automatically. */
  returns: number;
  /** The firmware version at the latest check. */
  mostRecentFirmwareVersion?: number;
}
