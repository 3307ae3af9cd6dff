import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';

import {
  handleDailySleepSummaryTimestampChanges,
  sleepEventsManager,
  type TodaySleepSummaryRefreshed,
} from '#biometrics/data';
import { createRelativeTimeDay } from '#platform/relative-time';
import { createLogger, describeError } from '#platform/utilities';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

const EVENT = 'todaySleepSummaryRefreshed';
const NOT_TRIGGERED = 'not triggered';

const log = createLogger('SleepEventsDebugPage');

/** Pretends that today's night has just been loaded, and is new. */
function pretendRefresh() {
  const now = DateTime.now();
  handleDailySleepSummaryTimestampChanges(createRelativeTimeDay(now), now).catch((error: unknown) =>
    log.error(describeError(error)),
  );
}

function LastEvent() {
  const [last, setLast] = useState<{ name: string; data: TodaySleepSummaryRefreshed }>();
  useEffect(() => sleepEventsManager.subscribe(EVENT, (name, data) => setLast({ name, data })), []);

  return (
    <>
      <RivuzeText>{`Received Event: ${last?.name ?? NOT_TRIGGERED}`}</RivuzeText>
      <RivuzeText>{`eventData: ${last ? JSON.stringify(last.data) : NOT_TRIGGERED}`}</RivuzeText>
    </>
  );
}

export default function SleepEventsDebugPage() {
  return (
    <RivuzeDeveloperPage title="Sleep events">
      <RivuzeButtonTextTransparent
        testID={`sleep-event-dispatch-${EVENT}`}
        title={EVENT}
        onPress={pretendRefresh}
      />
      <LastEvent />
    </RivuzeDeveloperPage>
  );
}
