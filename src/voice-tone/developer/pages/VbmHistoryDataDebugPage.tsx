/*
 * Shows the stored time of the latest conversation, and lets it be set to now or removed. After a
 * change the value is read again, so the text reflects the storage and not the button.
 */
import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';

import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import {
  getLatestVbmSessionDateTimeFromStorage,
  removeLatestVbmSessionDateTimeFromStorage,
  setLatestVbmSessionDateTimeToStorage,
} from '../../data/band';
import { attempt } from '../attempt';

export default function VbmHistoryDataDebugPage() {
  // Null stands both for no stored time and for a read that isn't finished, and shows as 'null'.
  const [latest, setLatest] = useState<string | null>(null);
  const read = async () => setLatest(await getLatestVbmSessionDateTimeFromStorage());
  useEffect(() => attempt(read), []);

  const change = (write: () => Promise<void>) =>
    attempt(async () => {
      // The write must finish before the read, or the old value could be shown. If it fails, the
      // read is skipped.
      await write();
      await read();
    });

  return (
    <RivuzeDeveloperPage title="Latest conversation">
      <RivuzePrimaryButton
        size="medium"
        title="Set latest DateTime to today"
        onPress={() => change(() => setLatestVbmSessionDateTimeToStorage(DateTime.now().toISO()))}
      />
      <RivuzePrimaryButton
        size="medium"
        title="Set latest DateTime to null"
        onPress={() => change(removeLatestVbmSessionDateTimeFromStorage)}
      />
      <RivuzeText>{String(latest)}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
