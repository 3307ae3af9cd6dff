/*
 * Builds test notices that carry a deep link, and sends, schedules or deletes them. Sending and
 * scheduling first go through the permission prompt. Each scheduled notice leaves a function that
 * deletes it on a stack, from which deleteScheduled takes one per call. The outcome text reports
 * the result.
 */
import { DateTime } from 'luxon';
import { useRef, useState } from 'react';

import { createDeepLinkingURIFromPageNameAndProps } from '#core/navigation';
import { NativeNotifications, Notifications } from '#platform/notifications';

import { runUnawaited } from '../../runUnawaited';

/** Creates a link to a page that shows its parameter. */
export function createSampleLink(counter = 1): string {
  return createDeepLinkingURIFromPageNameAndProps(
    'main',
    'feed',
    'NavigationV6UpgradeIntermediaryPage',
    { counter },
  );
}

/**
 * Both kinds of notice use this shape, in which the link travels as payload.uri.
 */
function noticeOpening(uri: string, title: string) {
  return {
    title,
    body: 'Tap to open its link.',
    notificationInfo: { type: 'deeplinking', payload: { uri } },
  };
}

/** The operations of the notifications test, and a line about the last result. */
export function useTestNotices() {
  const [outcome, setOutcome] = useState('Nothing sent yet.');
  // A ref, as a change here needs no render. It lasts as long as the component, so a notice
  // scheduled before the page was closed can't be deleted from a newly opened one.
  const deletions = useRef<(() => void)[]>([]);

  /** Posts a notice if that's allowed, as the phone would silently drop it otherwise. */
  function ifAllowed(post: () => string) {
    runUnawaited('The notifications test', async () => {
      // The callback runs only after the prompt is answered, and its returned text becomes the
      // outcome.
      const isAllowed = await NativeNotifications.triggerFirstTimeNotificationPermissionPrompt();
      setOutcome(isAllowed ? post() : "Notifications are off in the phone's settings.");
    });
  }

  return {
    outcome,

    checkSetting: () =>
      runUnawaited('The notifications test', async () => {
        const status = await NativeNotifications.getNotificationAuthorizationStatus();
        // Any status other than "Authorized" counts as not enabled, and the brackets show which
        // one it was.
        setOutcome(`Enabled: ${status === 'Authorized'} (${status})`);
      }),

    send: (uri: string) =>
      ifAllowed(() => {
        Notifications.sendInstantNotification(noticeOpening(uri, 'Test notification'));
        return 'Sent.';
      }),

    schedule: (seconds: number) =>
      ifAllowed(() => {
        // The delay is also the link's counter, so the notice for 30 seconds opens a page that
        // shows 30.
        const content = noticeOpening(createSampleLink(seconds), 'Scheduled notification');
        // Computed after the prompt, so the time spent answering it doesn't shorten the delay.
        const schedule = { scheduledDateTime: DateTime.now().plus({ seconds }) };
        const id = Notifications.scheduleNotification(content, schedule);
        // Deletion needs the content, the id and the schedule again, so the function keeps all
        // three.
        deletions.current.push(() =>
          Notifications.deleteScheduledNotification({ ...content, id }, schedule),
        );
        return `Scheduled for ${schedule.scheduledDateTime.toFormat('HH:mm:ss')}.`;
      }),

    /** Deletes the scheduled notices, the latest first. */
    deleteScheduled: () => {
      // On an empty stack pop gives undefined, so nothing is deleted and the outcome says so.
      const deleteLatest = deletions.current.pop();
      deleteLatest?.();
      setOutcome(deleteLatest ? 'Deleted.' : 'This page has nothing scheduled.');
    },
  };
}
