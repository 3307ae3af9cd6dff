import { featureDiscoveryNotificationConstants } from './notices/definitions';
import { getFeatureDiscoveryNotificationSetting } from './notices/eligibility';
import {
  deleteNewYearNewYouNotificationOnFtueCompletion,
  scheduleNewYearNewYouNotification,
} from './notices/newYear';
import {
  processNotificationsOnOobeComplete,
  rescheduleOobeNotificationsOnMainExperience,
  storeOobeUpdateInFeatureDiscoveryTracker,
} from './notices/onboarding';
import {
  deleteFeatureDiscoveryNotifications,
  deleteNotificationOnVbcScanOrReminder,
  deleteNotificationWhenUserEngaged,
  processFeatureDiscoveryOnMainExperience,
  processNotificationsOnDailyNotificationToggle,
  processNotificationsOnFeatureDiscoveryToggle,
} from './notices/withdrawal';
import { getFeatureDiscoveryTrackerFromAsyncStorage } from './tracker/trackerStorage';

/** Notices that introduce new users to the application in the days after onboarding. */
export const FeatureDiscovery = {
  storeOobeUpdateInFeatureDiscoveryTracker,
  processNotificationsOnOobeComplete,
  rescheduleOobeNotificationsOnMainExperience,
  scheduleNewYearNewYouNotification,

  deleteFeatureDiscoveryNotifications,
  processFeatureDiscoveryOnMainExperience,
  processNotificationsOnDailyNotificationToggle,
  processNotificationsOnFeatureDiscoveryToggle,
  deleteNotificationWhenUserEngaged,
  deleteNotificationOnVbcScanOrReminder,
  deleteNewYearNewYouNotificationOnFtueCompletion,

  getFeatureDiscoveryTrackerFromAsyncStorage,
  getFeatureDiscoveryNotificationSetting,
  featureDiscoveryNotificationConstants,
};
