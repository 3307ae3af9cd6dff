import { useEffect } from 'react';

import { startHeartbeat } from './heartbeat';

/** Stands beside a workout's video, so that a workout cut short by a kill gets its end time. */
export function RecordLiveWorkoutHeartbeat({ sessionID }: { sessionID: string | null }): null {
  useEffect(() => (sessionID === null ? undefined : startHeartbeat(sessionID)), [sessionID]);
  return null;
}
