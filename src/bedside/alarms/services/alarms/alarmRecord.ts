import * as v from 'valibot';

import type { AlarmConfiguration, AlarmRecord, AlarmTone } from '#bedside/contract';
import { readableItemsOf, type FieldsOf } from '#platform/utilities';

const Text = v.fallback(v.string(), '');
const SampleUrl = v.fallback(v.optional(v.string()), undefined);

export const Tone = v.object({
  id: v.string(),
  displayName: v.string(),
  sampleUrl: SampleUrl,
} satisfies FieldsOf<AlarmTone>);

// A sound of an alarm. Unknown fields are returned to the service as they came.
const Asset = v.looseObject({
  assetId: v.string(),
  type: Text,
  displayName: Text,
  sampleUrl: SampleUrl,
});
const Extension = v.looseObject({ name: v.string(), enablement: Text });
const Recurrence = v.looseObject({
  freq: Text,
  byDay: v.fallback(v.optional(v.array(v.string())), undefined),
  interval: v.fallback(v.optional(v.number()), undefined),
});

/** The schema of a requested alarm, which the phone stores. */
export const Configuration: v.GenericSchema<unknown, AlarmConfiguration> = v.object({
  assets: v.array(Asset),
  extensions: v.array(Extension),
  trigger: v.object({
    scheduledTime: v.string(),
    recurrence: v.optional(Recurrence),
  } satisfies FieldsOf<AlarmConfiguration['trigger']>),
} satisfies FieldsOf<AlarmConfiguration>);

/** The schema of an alarm. Even one with invalid fields can be shown and deleted, by its token. */
export const Alarm: v.GenericSchema<unknown, AlarmRecord> = v.object({
  alarmToken: v.pipe(v.string(), v.nonEmpty()),
  status: Text,
  createdTime: Text,
  endpointIds: v.fallback(v.array(v.string()), []),
  assets: v.fallback(readableItemsOf('sounds of an alarm', Asset), []),
  extensions: v.fallback(readableItemsOf('extensions of an alarm', Extension), []),
  trigger: v.fallback(
    v.object({
      scheduledTime: Text,
      date: Text,
      timeOfDay: Text,
      timeZoneId: Text,
      // An invalid recurrence counts as an unknown one. Without any, the alarm would seem to ring
      // only once.
      recurrence: v.pipe(
        v.nullish(v.fallback(Recurrence, { freq: '' })),
        v.transform((recurrence) => recurrence ?? undefined),
      ),
    } satisfies FieldsOf<AlarmRecord['trigger']>),
    { scheduledTime: '', date: '', timeOfDay: '', timeZoneId: '' },
  ),
} satisfies FieldsOf<AlarmRecord>);

export const AlarmList = v.object({ alarms: readableItemsOf('alarms', Alarm) });
