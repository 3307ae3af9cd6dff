import type { OtaMachine } from './machine/createOtaMachine';

/** All that is known of one band's way into the supported versions. A reset begins another. */
export interface OtaRun {
  readonly machine: OtaMachine;
  /** "YES" for a hop that may finish in the background, "UNKNOWN" until a hop has been judged. */
  currentHopSkippable: 'YES' | 'NO' | 'UNKNOWN';
  /** The answer to the offer of an optional update. Null until there is one. */
  skippedByUser: boolean | null;
  /** Whether a connection that broke before a transfer has been taken for a reboot already. */
  hasAwaitedReboot?: boolean;
  /** The machine is in an error state, and got there because the band was out of reach. */
  isBandAway: boolean;
  /** How often the band has come back from there, and was tried again unasked. */
  returns: number;
  /** As the latest check found it. */
  mostRecentFirmwareVersion?: number;
}
