// A notice that the service wants the phone to show. Nothing acts on it yet.

import { members } from '../model/declareMembers';
import { record } from '../model/declareRecord';
import { familiesOf } from '../model/families';
import { anyValue, mapOf, nested, number, text } from '../model/fields';
import { traits } from './coreFields';

/**
 * The declarations below run from the parts to the whole, because `nested` reads each class while
 * the module loads. A part has to be declared above the record that contains it.
 */
const { enumeration, struct, widget } = familiesOf('Notifications');

export const NotificationPresentationType = enumeration('NotificationPresentationType');
/**
 * With a single member, a payload can only name this one. A member whose string and integer don't
 * belong together fails the whole payload.
 */
export const NotificationPresentationTypeV1 = members(NotificationPresentationType, 1, [
  'OsNotification',
]);

export const NotificationSettingType = enumeration('NotificationSettingType');
export const NotificationSettingTypeV1 = members(NotificationSettingType, 1, ['FeatureDiscovery']);

export const NotificationAnalyticsMetadata = struct('NotificationAnalyticsMetadata');
/**
 * The additional metadata has to be a map, even if it's an empty one. Its values may be of any
 * kind and aren't interpreted.
 */
export class NotificationAnalyticsMetadataV1 extends record(NotificationAnalyticsMetadata, 1, {
  experimentID: text,
  experimentTreatmentID: text,
  notificationAdditionalMetadata: mapOf(anyValue),
}) {}

export const NotificationContentData = struct('NotificationContentData');
export class NotificationContentDataV1 extends record(NotificationContentData, 1, {
  presentationType: nested(NotificationPresentationTypeV1),
  title: text,
  body: text,
  deepLink: text,
  notificationSetting: nested(NotificationSettingTypeV1),
  locale: text,
  notificationAnalyticsMetadata: nested(NotificationAnalyticsMetadataV1),
}) {}

export const NotificationDomainType = enumeration('NotificationDomainType');
export const NotificationDomainTypeV1 = members(NotificationDomainType, 1, ['InterventionCx']);

export const NotificationTimeType = enumeration('NotificationTimeType');
export const NotificationTimeTypeV1 = members(NotificationTimeType, 1, [
  'Asap',
  'Utc',
  'UserLocal',
]);

export const NotificationScheduleRepetitionType = enumeration('NotificationScheduleRepetitionType');
export const NotificationScheduleRepetitionTypeV1 = members(NotificationScheduleRepetitionType, 1, [
  'None',
  'Daily',
  'Weekly',
  'Monthly',
]);

export const NotificationSchedule = struct('NotificationSchedule');
/**
 * The three times are meant as milliseconds since the epoch, so 60000 is one minute after it.
 * `timeType` and `repetition` are separate members that a scheduler must read together with them.
 * Nothing here compares the minimum with the maximum.
 */
export class NotificationScheduleV1 extends record(NotificationSchedule, 1, {
  timeType: nested(NotificationTimeTypeV1),
  preferredTimeEpochMs: number,
  fallbackMinTimeEpochMs: number,
  fallbackMaxTimeEpochMs: number,
  repetition: nested(NotificationScheduleRepetitionTypeV1),
}) {}

export const NotificationOverrideOptions = struct('NotificationOverrideOptions');
/**
 * Both overrides are passed on as they come. They aren't decoded as a `NotificationSchedule` or
 * another record by their declaration here.
 */
export class NotificationOverrideOptionsV1 extends record(NotificationOverrideOptions, 1, {
  overrideSchedule: anyValue,
  overrideDisplay: anyValue,
}) {}

export const NotificationMetadata = struct('NotificationMetadata');
/**
 * Joins when to notify with data of the event. `eventData` must be present as a map, whereas the
 * nested parts may be absent, so check them before use.
 */
export class NotificationMetadataV1 extends record(NotificationMetadata, 1, {
  notificationDomain: nested(NotificationDomainTypeV1),
  notificationSchedule: nested(NotificationScheduleV1),
  eventData: mapOf(anyValue),
  overrideOptions: nested(NotificationOverrideOptionsV1),
}) {}

export const NotificationWidget = widget('NotificationWidget');
/**
 * Keeps what is shown apart from when and why it's shown. The name of `createdEpochTimestamp`
 * gives no unit, unlike the schedule's times, so don't compare them without knowing it.
 */
export class NotificationWidgetV1 extends record(NotificationWidget, 1, {
  notificationContentData: nested(NotificationContentDataV1),
  notificationMetadata: nested(NotificationMetadataV1),
  createdEpochTimestamp: number,
  idempotencyID: text,
  ...traits,
}) {}
