/*
 * Defines the stored state of the feature-discovery notifications as a valibot schema, from which
 * the type follows, along with its default and the lists of notification names. Stored text is
 * parsed with the schema and laid over the default.
 */
import * as v from 'valibot';

/**
 * The id and the display time may be null, but their keys must be present, or parsing fails.
 */
const ScheduledNotification = v.object({
  notificationId: v.nullable(v.string()),
  notificationStatus: v.string(),
  notificationDisplayTime: v.nullable(v.string()),
  /** When the entry was last written. */
  notificationProcessedTime: v.string(),
});

/** The tracker. Its times are ISO 8601 texts in UTC. */
export const TrackerSchema = v.partial(
  v.object({
    oobeStartTime: v.string(),
    oobeCompleteTime: v.string(),
    /** The phone's permission when it was last checked. */
    authorizationStatus: v.string(),
    vbcScanCompleted: v.boolean(),
    firstDayNotification: ScheduledNotification,
    vbcNotification: ScheduledNotification,
    orvelHintsNotification: ScheduledNotification,
    newYearNewYouNotification: ScheduledNotification,
  }),
);

export type FeatureDiscoveryTracker = v.InferOutput<typeof TrackerSchema>;

export const defaultFeatureDiscoveryTracker: Readonly<FeatureDiscoveryTracker> = {
  vbcScanCompleted: false,
};

export const oobeNotifications = [
  'firstDayNotification',
  'vbcNotification',
  'orvelHintsNotification',
] as const;

/**
 * `NotificationName` is derived from this list, so a new name also needs a field in the schema.
 */
export const currentActiveNotifications = [
  ...oobeNotifications,
  'newYearNewYouNotification',
] as const;

export type NotificationName = (typeof currentActiveNotifications)[number];

/**
 * A missing entry counts as not scheduled, as does any other status.
 */
export function isScheduled(tracker: FeatureDiscoveryTracker, name: NotificationName): boolean {
  return tracker[name]?.notificationStatus === 'SCHEDULED';
}
