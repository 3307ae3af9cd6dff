import type { ReactNode } from 'react';

import type { Endpoint } from '#bedside/alarms';
import type { AlarmTone } from '#bedside/contract';

interface ToneSelectionProps {
  endpoint: Endpoint;
  /** Nothing for the device's default. */
  tone?: Pick<AlarmTone, 'id' | 'displayName'>;
  onSelect: (tone: AlarmTone) => void;
  /** Begins the names of its events: "create-alarm". */
  alarmOperationType: string;
}

/** The form's row with the alarm's sound. It opens the tones that the device offers, with samples. */
export function ToneSelection(_props: ToneSelectionProps): ReactNode {
  // Not built yet.
  return null;
}
