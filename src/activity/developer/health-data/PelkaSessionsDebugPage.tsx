/*
 * Lists the latest sessions for developers, as lines of text with a button that shows the whole
 * session as JSON. A constant source feeds `useLatest`, whose result goes to the shared page
 * together with the function that draws one entry.
 */
import { Alert } from 'react-native';

import { SessionType } from '#platform/health-data';
import { toError } from '#platform/utilities';
import { RivuzeLinkButton } from '#ui/second-generation';

import { Lines } from '../Lines';
import { LatestPage } from './LatestPage';
import { requestLatestSessions, type Session } from './queries';
import { useLatest, type LatestSource } from './useLatest';

/**
 * Kept outside the component because `useLatest` has its source among the effect's dependencies:
 * an object made during rendering would start another request after each render.
 */
const SESSIONS: LatestSource<SessionType, Session> = {
  initialType: SessionType.Sleep,
  request: requestLatestSessions,
  onFailure: (error) => Alert.alert(toError(error).message),
};

function describeSession(session: Session): string[] {
  // Session records of other types are left out of the count as well as of the lines. The JSON
  // still has them.
  const nights = session.sessionRecords.filter(
    ({ __typename }) => __typename === 'SleepArchitecture',
  );
  return [
    `Id: ${session.id}`,
    `Version: ${session.version}`,
    `Type: ${session.type}`,
    `Start Time: ${session.startTime}`,
    `End Time: ${session.endTime}`,
    `Session Records Count: ${nights.length}`,
    ...nights.map(({ type, sleepStages }) => ` ${type}: ${sleepStages.join(', ')}`),
  ];
}

function renderSession(session: Session) {
  return (
    <>
      <Lines lines={describeSession(session)} />
      <RivuzeLinkButton
        size="small"
        text="View JSON"
        onPress={() => Alert.alert('Session', JSON.stringify(session))}
      />
    </>
  );
}

export default function PelkaSessionsDebugPage() {
  const latest = useLatest(SESSIONS);
  return <LatestPage title="Sleep sessions" latest={latest} renderEntry={renderSession} />;
}
