/*
 * Reads the diagnostic events from the phone, checks and filters them, and hands them to a page as
 * rows. Reading starts on mount and again after clearing; a failure on either way ends up in the
 * same state.
 */
import { useCallback, useEffect, useState } from 'react';
import * as v from 'valibot';

import { DataPipelineDiagnostics } from '#native';
import { describeError, executeWithTimeout } from '#platform/utilities';

import { mentions, toRows, type EventLogRow } from './eventRows';

const Event = v.object({
  eventType: v.string(),
  result: v.string(),
  durationMs: v.number(),
  metadata: v.record(v.string(), v.number()),
  epochTime: v.number(),
  messages: v.array(v.string()),
});

/** The log's rows. They are undefined before the first answer, and stay after a failure. */
interface EventLog {
  rows?: EventLogRow[];
  failure?: string;
}

/**
 * Where the native side has no getEvents, the answer is undefined. Parsing it as an array then
 * throws, and the page gets a failure instead of an empty log.
 */
async function readRows(subject: RegExp | undefined) {
  const answer = await executeWithTimeout(async () => DataPipelineDiagnostics.getEvents?.());
  // Unreadable entries are left out, so that the others still show.
  const events = v.parse(v.array(v.unknown()), answer).filter((entry) => v.is(Event, entry));
  return toRows(subject ? events.filter((event) => mentions(event, subject)) : events);
}

/**
 * The subject must be the same object on each render, such as a module constant. A new one makes a
 * new refresh, and the effect would read again.
 */
export function useEventLog(subject: RegExp | undefined) {
  const [log, setLog] = useState<EventLog>({});

  const showFailure = useCallback(
    (error: unknown) => setLog(({ rows }) => ({ rows, failure: describeError(error) })),
    [],
  );
  const refresh = useCallback(() => {
    readRows(subject).then((rows) => setLog({ rows }), showFailure);
  }, [subject, showFailure]);
  useEffect(() => refresh(), [refresh]);

  function clear() {
    executeWithTimeout(async () => DataPipelineDiagnostics.clearEvents?.()).then(
      refresh,
      showFailure,
    );
  }

  return { ...log, refresh, clear };
}
