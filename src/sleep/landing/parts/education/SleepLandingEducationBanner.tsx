import type { SleepSourceAttributes } from '../../../data/summary';

/** Not built yet. */
export function SleepLandingEducationBanner(_props: { sourceAttributes?: SleepSourceAttributes }) {
  return null;
}
