/*
 * Lets a test or the panel play the wearer's voice and sleep, and explains why a band hears
 * nothing. Talk is kept only if the ear record, the band's state and the local time all permit it.
 * A kept conversation waits in the ear record until `takeHeard` collects it.
 */
import type { Mood } from '../../voice/conversations';
import { ASLEEP_BIT, isPaired } from '../BandState';
import type { BandIdentity } from '../models';
import { localTime } from '../records/bandMemory';
import { readBand } from '../runBands';
import { changeEar, hasEar, readEar, setReason, setStates } from './ear';

const MINUTE = 60_000;

/**
 * Start counts and end doesn't: a window from 32400 to 36000 is due at 09:00:00 but no longer at
 * 10:00:00, local time.
 */
function isDue(identity: BandIdentity): boolean {
  const { windows, isAllDay } = readEar(identity);
  const { hour, minute, second } = localTime(Date.now());
  const now = (hour * 60 + minute) * 60 + second;
  return (
    isAllDay ||
    windows.some(
      ({ startTimeFromMidnightSecsLocal: start, endTimeFromMidnightSecsLocal: end }) =>
        start <= now && now < end,
    )
  );
}

/** Why the band isn't listening now. Null when it is. */
function deafBecause(identity: BandIdentity): string | null {
  // The first obstacle wins, so a band that is both unlinked and muted answers 'it is not linked'.
  const band = readBand(identity);
  const { profileOf, mustForget } = readEar(identity);
  if (!hasEar(identity)) return 'it has no microphone';
  if (!isPaired(band)) return 'it is not linked';
  if (profileOf === null || mustForget) return 'it knows no voice';
  if (!band.states.AudioCaptureIntended) return 'it was told not to listen';
  if (band.batteryLevel === 0) return 'it is off';
  if (band.states.AudioCapturePossible !== 0) return 'it is muted, off the wrist or asleep';
  return isDue(identity) ? null : 'it is not due';
}

export function createEarControls(identity: BandIdentity) {
  return {
    /** The band's data on voices: whose profile it has, when it listens, and what it has heard. */
    ear: () => readEar(identity),
    deafBecause: () => deafBecause(identity),
    /** Makes the wearer talk for that long. Answers whether the band has kept it. */
    hear({ minutes = 5, moods = ['happy', 'neutral'] }: { minutes?: number; moods?: Mood[] } = {}) {
      // `deafBecause` also rejects a missing profile, but the null check here is what lets
      // `profileOf` serve as `personId`.
      const { profileOf, heard } = readEar(identity);
      if (profileOf === null || deafBecause(identity) !== null) return false;

      // Capture is switched on and off again within this call, so `end` is now and five minutes
      // put `start` 300,000 ms earlier.
      setStates(identity, { AudioCaptureOngoing: true });
      const end = Date.now();
      const start = end - Math.round(minutes * MINUTE);
      const id = `heard-${end}-${heard.length + 1}`;
      changeEar(identity, {
        heard: [...heard, { id, personId: profileOf, start, end, moods, mode: 'Auto' }],
      });
      setStates(identity, { AudioCaptureOngoing: false });
      return true;
    },
    isAsleep: () => (readBand(identity).states.AudioCapturePossible & ASLEEP_BIT) !== 0,
    fallAsleep: () => setReason(identity, ASLEEP_BIT, true),
    // Other reasons stay set: a band that is muted and asleep is still deaf after this.
    wakeUp: () => setReason(identity, ASLEEP_BIT, false),
  };
}
