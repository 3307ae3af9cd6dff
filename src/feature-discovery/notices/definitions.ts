/*
 * Defines the wording, link, time and condition of each introductory notice. The scheduling code
 * looks a notice up by name, works out a moment from its `displayTime` and hands that moment to
 * `shouldShowNotification`. The condition is therefore judged when the notice is planned, not when
 * it appears.
 */
import { DateTime, Duration } from 'luxon';

import { createDeepLinkingURIFromPageNameAndProps as linkTo } from '#core/navigation';
import { RivuzeStoreReviewCohortixGroup } from '#platform/configuration';
import type { NotificationInfo } from '#platform/notifications';

import { getString } from '../strings';
import type { FeatureDiscoveryTracker, NotificationName } from '../tracker/FeatureDiscoveryTracker';
import type { DisplayTime } from './displayTime';
import { hasStoredOrvelBand, isNotificationEnabled } from './eligibility';

/**
 * `time` is the moment at which the notice would show, not the current one. An answer of false
 * means that nothing is scheduled in this attempt.
 */
interface NotificationDefinition {
  title: string;
  description: string;
  readonly deepLink: NotificationInfo;
  readonly displayTime: DisplayTime;
  shouldShowNotification: (tracker: FeatureDiscoveryTracker, time: DateTime) => Promise<boolean>;
}

export const FIRST_DAY = Duration.fromObject({ days: 1 });

const NEW_YEAR_EXPERIMENT_ID = 'RIVUZE_NEW_YEAR_NOTIFICATION_1';
/**
 * How long before its display time the new-year notice may be scheduled.
 */
const NEW_YEAR_SEASON = Duration.fromObject({ days: 31 });

const opening = (uri: string): NotificationInfo => ({ type: 'deeplinking', payload: { uri } });

const isAhead = (time: DateTime) => time > DateTime.now();

/**
 * On 20 December 2025 that year's date has passed, so the result is 2 January 2026 at 10:00. On 1
 * January 2026 it's the next morning. From 10:00 on 2 January it moves on by a year.
 */
function nextSecondOfJanuary(): DateTime {
  const thisYears = DateTime.fromObject({ month: 1, day: 2, hour: 10 });
  return isAhead(thisYears) ? thisYears : thisYears.plus({ years: 1 });
}

// The notices. Their links are getters, as the prefix comes from the build's settings.
export const featureDiscoveryNotificationConstants: Readonly<
  Record<NotificationName, NotificationDefinition>
> = {
  firstDayNotification: {
    title: getString('feature_discovery_first_day_notification_title'),
    description: getString('feature_discovery_first_day_notification_description'),
    get deepLink() {
      return opening(linkTo('main', 'Feed', 'FeedPageRoute'));
    },
    displayTime: { timeAfterOobe: FIRST_DAY },
    // Whoever has only changed the band hasn't just signed in, and is no newcomer.
    shouldShowNotification: async ({ oobeStartTime }, time) =>
      isAhead(time) && oobeStartTime !== undefined,
  },

  vbcNotification: {
    title: getString('feature_discovery_vbc_notification_title'),
    description: getString('feature_discovery_vbc_notification_description'),
    get deepLink() {
      return opening(linkTo('main', 'Hub', 'StartupFlowNavigationWrapper'));
    },
    displayTime: { timeAfterOobe: Duration.fromObject({ days: 3 }) },
    // The checks go from cheap to costly: the time and the tracker come before loading the scan
    // code, and the age comes before fetching the scans.
    async shouldShowNotification(tracker, time) {
      if (!isAhead(time) || tracker.vbcScanCompleted) return false;
      const scans = await import('#body-scan');
      if (await scans.isTooYoungForScans()) return false;
      // The scans are reloaded, as another phone may have been used. If that fails, the notice
      // doesn't show, as it might be wrong.
      return scans.fetchMostRecentScans().then(
        () => !scans.findNewestWithVbf(scans.getVbcScans()),
        () => false,
      );
    },
  },

  orvelHintsNotification: {
    title: getString('feature_discovery_orvel_hints_notification_title'),
    description: getString('feature_discovery_orvel_hints_notification_description'),
    get deepLink() {
      return opening(linkTo('main', 'Settings', 'SettingsPage', { displayOrvelHintsPage: true }));
    },
    displayTime: { timeAfterOobe: Duration.fromObject({ days: 5 }) },
    // This is only for the band without a screen, as the other one shows the heart rate itself.
    shouldShowNotification: async (_, time) => isAhead(time) && hasStoredOrvelBand(),
  },

  newYearNewYouNotification: {
    title: getString('feature_discovery_new_year_new_you_notification_title'),
    description: getString('feature_discovery_new_year_new_you_notification_description'),
    get deepLink() {
      return opening(linkTo('main', 'Hub', 'MealPlanPage'));
    },
    // A getter works out the year at each read, whereas a value computed once would go stale in an
    // application that stays open past the date. With the jitter, the notice falls between 10:00
    // and 18:00.
    get displayTime() {
      return { baseTime: nextSecondOfJanuary(), jitter: Duration.fromObject({ hours: 8 }) };
    },
    // A notice due on 2 January at 14:00 can be scheduled from 2 December at 14:00. The experiment
    // is only asked within that season. There is no check that `time` is ahead, because the base
    // time is chosen to be ahead and the jitter only adds to it.
    shouldShowNotification: async (_, time) =>
      !isAhead(time.minus(NEW_YEAR_SEASON)) &&
      isNotificationEnabled(NEW_YEAR_EXPERIMENT_ID, RivuzeStoreReviewCohortixGroup.TREATMENT_1),
  },
};
