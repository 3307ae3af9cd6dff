/*
 * Builds one test event with random metrics, prints it and sends it on each press.
 */
import { useState } from 'react';

import { isAndroid } from '#native';
import { platformLogEvent, type AnalyticsEvent } from '#platform/analytics';
import { RivuzePrimaryButton } from '#ui/second-generation';

import { DeveloperPage } from '../parts/DeveloperPage';
import { Note, Printout } from '../parts/texts';

/**
 * A whole number from 0 up to, but not including, the limit: 0 to 99 for 100.
 */
const randomBelow = (limit: number) => Math.floor(Math.random() * limit);

function createTestEvent(): AnalyticsEvent {
  return {
    name: isAndroid() ? 'OfflineAndroidtest' : 'Offlineiostest',
    attributes: { attribute1: 'attribute 1 value', attribute2: 'attribute 2 value' },
    metrics: { metric1: randomBelow(100), metric2: randomBelow(10) },
  };
}

export default function AnalyticsDebugPage() {
  // The function itself is passed, so React calls it for the first render and keeps the result.
  // What is printed is therefore what gets sent, and further presses send the same numbers again.
  const [event] = useState(createTestEvent);

  return (
    <DeveloperPage title="Analytics Debug Page">
      <Note>
        This page lets you send test analytic events manually. Tap the button to send a hard-coded
        event that contains random metric values.
      </Note>
      <Printout>{JSON.stringify(event, null, 1)}</Printout>
      <RivuzePrimaryButton title="Send event" onPress={() => void platformLogEvent(event)} />
    </DeveloperPage>
  );
}
