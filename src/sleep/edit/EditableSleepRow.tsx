import type { RelativeTime } from '#platform/relative-time';

import type {
  SleepArchitecture,
  SleepEditInfo,
  SleepSourceAttributes,
  SleepStageInterval,
} from '../data/summary';

interface EditableSleepRowProps {
  relativeTime: RelativeTime;
  intervals: readonly SleepStageInterval[];
  sleepArchitecture: SleepArchitecture | null;
  isSimplifiedSleepSession: boolean | null;
  /** Only a day has both. */
  editSleepInfo?: SleepEditInfo;
  sourceAttributes?: SleepSourceAttributes;
}

/** Not built yet. */
export function EditableSleepRow(_props: EditableSleepRowProps) {
  return null;
}
