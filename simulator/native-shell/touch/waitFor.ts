import type { Shell } from '../startShell';
import { pause } from './pause';

const PAUSE_MS = 30;

/** Looks again and again until there is something. An error of the application ends the wait. */
export async function waitFor<Found>(
  { failure }: Shell,
  what: string,
  limitMs: number,
  look: () => Found | undefined,
  describe: () => string,
): Promise<Found> {
  // Counts its attempts, not the clock alone: a busy machine may have had no time for the
  // application.
  for (let left = limitMs / PAUSE_MS; left > 0; left -= 1) {
    const found = look();
    if (found !== undefined) return found;
    await Promise.race([pause(PAUSE_MS), failure]);
  }
  throw new Error(`There was no ${what}. The phone showed:\n${describe()}`);
}
