/*
 * Lets a developer see the stored state of the introductory notices and run each stage by hand.
 * `readState` gathers the tracker, the permission and the setting into one reading, which the
 * sections display. Each button runs an entry of `steps` and then reloads that reading, so its
 * effect becomes visible. Steps that need a tracker load it when pressed, not from the possibly
 * older one on the screen.
 */
import { DateTime } from 'luxon';

import { NativeNotifications } from '#platform/notifications';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { FeatureDiscovery } from '../FeatureDiscovery';
import { currentActiveNotifications } from '../tracker/FeatureDiscoveryTracker';
import { Section, Step, useReading, Value } from './parts';

const getTracker = FeatureDiscovery.getFeatureDiscoveryTrackerFromAsyncStorage;

/**
 * The keys serve as button titles and as React keys, and their order here is the order of the
 * buttons.
 */
const steps: Record<string, () => Promise<unknown>> = {
  'Ask for the permission': () =>
    NativeNotifications.triggerFirstTimeNotificationPermissionPrompt(),
  'Begin set-up': () => FeatureDiscovery.storeOobeUpdateInFeatureDiscoveryTracker('start'),
  'End set-up': async () =>
    FeatureDiscovery.processNotificationsOnOobeComplete(
      await FeatureDiscovery.storeOobeUpdateInFeatureDiscoveryTracker('complete'),
    ),
  'Plan again': async () =>
    FeatureDiscovery.rescheduleOobeNotificationsOnMainExperience(await getTracker()),
  'Plan the new-year notice': FeatureDiscovery.scheduleNewYearNewYouNotification,
  'Come back early': async () =>
    FeatureDiscovery.deleteNotificationWhenUserEngaged(await getTracker()),
  'Take the first body scan': FeatureDiscovery.deleteNotificationOnVbcScanOrReminder,
  'Withdraw all': FeatureDiscovery.deleteFeatureDiscoveryNotifications,
};

/**
 * The reads run one after another, and one that rejects makes the whole reading fail.
 */
async function readState() {
  return {
    tracker: await getTracker(),
    permission: await NativeNotifications.getNotificationAuthorizationStatus(),
    setting: (await FeatureDiscovery.getFeatureDiscoveryNotificationSetting()) ? 'On' : 'Off',
  };
}

/**
 * A missing time is passed through, and `Value` draws it as a dash. Others are converted to
 * luxon's default zone, normally the phone's: 09:00 UTC reads as 10:00 on a phone at UTC+1.
 */
function formatTime(iso: string | null | undefined) {
  return iso && DateTime.fromISO(iso).toLocaleString(DateTime.DATETIME_FULL_WITH_SECONDS);
}

export default function FeatureDiscoveryDebugPage() {
  const { value, failure, reload } = useReading(readState);
  // It's undefined until the first reading arrives, so the rows below use `?.` and show dashes
  // meanwhile. The same holds for a notice that has no entry in the tracker.
  const tracker = value?.tracker;

  return (
    <RivuzeNavigationScrollingChildPage title="Feature discovery">
      <Section title="State">
        {failure && <Value label="Failure" text={failure} />}
        <Value label="Permission" text={value?.permission} />
        <Value label="Setting" text={value?.setting} />
        <Value label="Set-up began" text={formatTime(tracker?.oobeStartTime)} />
        <Value label="Set-up ended" text={formatTime(tracker?.oobeCompleteTime)} />
        <Value label="Body scan" text={tracker?.vbcScanCompleted ? 'Taken' : undefined} />
      </Section>
      {currentActiveNotifications.map((name) => (
        <Section
          key={name}
          title={FeatureDiscovery.featureDiscoveryNotificationConstants[name].title}
        >
          <Value label="Status" text={tracker?.[name]?.notificationStatus} />
          <Value label="Due" text={formatTime(tracker?.[name]?.notificationDisplayTime)} />
        </Section>
      ))}
      <Section title="Steps">
        {Object.entries(steps).map(([title, step]) => (
          <Step key={title} title={title} step={step} onEnd={reload} />
        ))}
      </Section>
    </RivuzeNavigationScrollingChildPage>
  );
}
