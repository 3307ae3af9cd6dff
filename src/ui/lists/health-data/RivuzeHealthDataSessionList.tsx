import { memo } from 'react';

import { SessionCell } from './SessionCell';
import { SessionListFrame } from './SessionListFrame';

interface Session {
  id: string;
  onPress: (id: string) => void;
  sessionName: string;
  sessionDuration?: string;
  sessionTimestamp: string;
}

interface RivuzeHealthDataSessionListProps {
  sessions: readonly Session[];
  headerTitle?: string;
}

const RivuzeHealthDataSessionCell = memo(function RivuzeHealthDataSessionCell(session: Session) {
  return (
    <SessionCell
      lead={session.sessionTimestamp}
      name={session.sessionName}
      detail={session.sessionDuration}
      onPress={() => session.onPress(session.id)}
    />
  );
});

/** A list of sessions by their time, for a page that scrolls as a whole. */
export const RivuzeHealthDataSessionList = memo(function RivuzeHealthDataSessionList({
  sessions,
  headerTitle,
}: RivuzeHealthDataSessionListProps) {
  return (
    <SessionListFrame title={headerTitle}>
      {sessions.map((session) => (
        <RivuzeHealthDataSessionCell key={session.id} {...session} />
      ))}
    </SessionListFrame>
  );
});
