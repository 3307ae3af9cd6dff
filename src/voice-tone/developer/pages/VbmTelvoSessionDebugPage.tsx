/*
 * Lists today's conversations on this phone with the upload state of each, below a switch for the
 * developer's view and the upload button. The list follows the listener for updates, so progress
 * appears without reopening the page.
 */
import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';

import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeListItem, RivuzeListItemToggle, RowList } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { isDataCollectionUser, setIsDataCollectionUser } from '../../data/band';
import type { VbmSession } from '../../data/records';
import { getDailySummaryOfPhone } from '../../data/sessions';
import { createTimeWindowForToday, registerUIUpdateListener } from '../../data/summaries';
import { attempt } from '../attempt';
import { UploadSessionsButton } from './UploadSessionsButton';

/**
 * Today's conversations on this phone. They are read again after each sync, upload and deletion.
 */
function useSessionsOfPhone(): readonly VbmSession[] {
  const [sessions, setSessions] = useState<readonly VbmSession[]>([]);
  useEffect(() => {
    // The time window is made on each read, so an update after midnight switches to the new day.
    const read = () =>
      attempt(async () => {
        const summary = await getDailySummaryOfPhone(createTimeWindowForToday(), null);
        // Without a summary the list is emptied, so old sessions don't remain.
        setSessions(summary?.sessions ?? []);
      });
    // The first read is made here, without waiting for an update. The value returned next is what
    // React calls on unmounting to end the registration.
    read();
    return registerUIUpdateListener(read);
  }, []);
  return sessions;
}

function DataCollectionSwitch() {
  // Shows as off until the stored setting has been read.
  const [isOn, setIsOn] = useState(false);
  useEffect(() => attempt(async () => setIsOn(await isDataCollectionUser())), []);

  return (
    <RivuzeListItemToggle
      name="Developer's view of conversations"
      description="Their list tells how far each upload is, and the tone page has a debug menu."
      value={isOn}
      onValueChange={(wish) =>
        attempt(async () => {
          // The setting is stored first and then read back, so the switch shows what was kept. If
          // storing fails, it stays where it was.
          await setIsDataCollectionUser(wish);
          setIsOn(await isDataCollectionUser());
        })
      }
    />
  );
}

/** Shows how today's conversations are uploaded from this phone. */
export default function VbmTelvoSessionDebugPage() {
  const sessions = useSessionsOfPhone();

  return (
    <RivuzeNavigationScrollingChildPage title="Uploads">
      <DataCollectionSwitch />
      <UploadSessionsButton />
      <RivuzeSectionHeaderEmphasized
        title={sessions.length > 0 ? "Today's conversations" : 'No conversations today'}
      />
      <RowList>
        {sessions.map(({ id, startTime, mode, status, mlisUploadState }) => (
          <RivuzeListItem
            key={id}
            name={`${startTime.toLocaleString(DateTime.TIME_SIMPLE)} ${mode}`}
            description={`${id}: ${status}, ${mlisUploadState}`}
          />
        ))}
      </RowList>
    </RivuzeNavigationScrollingChildPage>
  );
}
