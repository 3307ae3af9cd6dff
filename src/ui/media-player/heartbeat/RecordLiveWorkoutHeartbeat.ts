import { useEffect } from 'react';

import { startHeartbeat } from './heartbeat';

/**
 * Records that a workout's video is still playing, so that a workout which ends with a kill gets
 * its end time.
 */
export function RecordLiveWorkoutHeartbeat({ sessionID }: { sessionID: string | null }): null {
  useEffect(() => (sessionID === null ? undefined : startHeartbeat(sessionID)), [sessionID]);
  return null;
}
