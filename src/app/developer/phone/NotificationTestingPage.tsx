/*
 * Page for trying out notifications: check the setting, send one now, schedule one, delete a
 * scheduled one, or show a toast. The buttons call useTestNotices, whose outcome line appears as
 * the sub-header, while this page holds only the typed link and the chosen delay.
 */
import { useState } from 'react';

import { NativePicker } from '#native/picker';
import { range } from '#platform/utilities';
import { RivuzeDeveloperTextField, RivuzeScrollingChildPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { toastApi } from '#ui/toasts';

import { Column } from '../parts/DeveloperPage';
import { SideBySide } from '../parts/SideBySide';
import { Note } from '../parts/texts';
import { createSampleLink, useTestNotices } from './useTestNotices';

const DELAYS = range(0, 59).map((seconds) => ({ label: String(seconds), value: seconds }));

/**
 * Goes to the toast API directly and not through useTestNotices, so the outcome line doesn't
 * change.
 */
function addToast() {
  toastApi.showToast({
    toastID: 'notification-test',
    toastCategory: 'developer',
    toastType: 'default',
    text: 'This is a test toast.',
  });
}

export default function NotificationTestingPage() {
  const notices = useTestNotices();
  // React calls createSampleLink without arguments for the first value, so the field starts with
  // counter 1.
  const [link, setLink] = useState(createSampleLink);
  // In seconds. It is read when Schedule is pressed, so a later change doesn't move a notice
  // already scheduled. With 0, the notice is scheduled for the current moment.
  const [delay, setDelay] = useState(0);

  // The first send button makes a fresh sample link and ignores the field; the second sends the
  // field's text without outer spaces. Scheduling uses neither, as it builds a link from the
  // delay.
  return (
    <RivuzeScrollingChildPage title="Notifications" subHeader={notices.outcome} headerMode="Static">
      <Column>
        <Note>This page is to help with notification testing and debugging</Note>
        <RivuzeSecondaryButton title="Is Notifications Enabled" onPress={notices.checkSetting} />
        <RivuzeSecondaryButton
          title="Send Notification with deeplinking"
          onPress={() => notices.send(createSampleLink())}
        />
        <RivuzeDeveloperTextField multiline label="Deep link" value={link} onChangeText={setLink} />
        <RivuzeSecondaryButton
          title="Send Notification with user input"
          onPress={() => notices.send(link.trim())}
        />
        <RivuzeSecondaryButton
          title="Schedule Notification"
          onPress={() => notices.schedule(delay)}
        />
        <RivuzeSecondaryButton
          title="Delete Schedule Notification"
          onPress={notices.deleteScheduled}
        />
        <SideBySide>
          <RivuzeText>Trigger Notification in </RivuzeText>
          <NativePicker
            accessibilityLabel="Delay in seconds"
            prompt="second"
            items={DELAYS}
            selectedValue={delay}
            onValueChange={setDelay}
          />
        </SideBySide>
        <RivuzeSecondaryButton title="Add Toast" onPress={addToast} />
      </Column>
    </RivuzeScrollingChildPage>
  );
}
