import * as v from 'valibot';

import { dispatch, getActionCreators } from '#core/store';
import { FeatureDiscovery } from '#feature-discovery';
import { createPersonRecord } from '#platform/authentication';
import { createSerialQueue, type FieldsOf } from '#platform/utilities';
import { getLabDomain, type AdherenceReminderSettings } from '#programs/base';
import { readableRecordOf } from '#programs/schemas';

type SettingsById = Readonly<{ [experimentInstanceId: string]: AdherenceReminderSettings }>;

const record = createPersonRecord(
  'lab-notification-settings',
  readableRecordOf(
    'reminder settings',
    v.object({
      adherenceReminderEnabled: v.boolean(),
      reminderHour: v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(23)),
      reminderMinute: v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(59)),
    } satisfies FieldsOf<AdherenceReminderSettings>),
  ),
  { isOnlyCopy: true },
);

/** Changes run in turn, as each needs everything that was stored before it. */
const inTurn = createSerialQueue();

function change(toChanged: (settings: SettingsById) => SettingsById): Promise<void> {
  const { lifetime } = getLabDomain();
  return inTurn(async () => {
    const settings = toChanged((await record.read()) ?? {});
    await record.write(settings);
    if (getLabDomain().lifetime !== lifetime) return;

    dispatch(getActionCreators().setAdherenceReminderSettings(settings));
    const isAnyEnabled = Object.values(settings).some((one) => one.adherenceReminderEnabled);
    void FeatureDiscovery.processNotificationsOnDailyNotificationToggle('LAB', isAnyEnabled);
  });
}

/** Stores a reminder. Rejects if that fails, and the old setting stays. */
export const setExperimentAdherenceReminderSettings = (
  experimentInstanceId: string,
  settings: AdherenceReminderSettings,
): Promise<void> => change((held) => ({ ...held, [experimentInstanceId]: settings }));

export const deleteExperimentAdherenceReminderSettings = (
  experimentInstanceId: string,
): Promise<void> => change(({ [experimentInstanceId]: _deleted, ...others }) => others);

/** Reads the phone's settings into the slice. */
export function loadReminderSettings(): Promise<void> {
  const { lifetime } = getLabDomain();
  return inTurn(async () => {
    const settings = (await record.read()) ?? {};
    if (getLabDomain().lifetime !== lifetime) return;
    dispatch(getActionCreators().setAdherenceReminderSettings(settings));
  });
}
