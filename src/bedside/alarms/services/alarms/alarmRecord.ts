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

// What the application doesn't know of goes back to the service as it came.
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

/** What the service was asked for, as the phone keeps it. */
export const Configuration: v.GenericSchema<unknown, AlarmConfiguration> = v.object({
  assets: v.array(Asset),
  extensions: v.array(Extension),
  trigger: v.object({
    scheduledTime: v.string(),
    recurrence: v.optional(Recurrence),
  } satisfies FieldsOf<AlarmConfiguration['trigger']>),
} satisfies FieldsOf<AlarmConfiguration>);

/** An alarm that is odd in any way can still be shown and deleted, by its token. */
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
      // One that can't be read is an unknown one: without any, the alarm would ring only once.
      recurrence: v.pipe(
        v.nullish(v.fallback(Recurrence, { freq: '' })),
        v.transform((recurrence) => recurrence ?? undefined),
      ),
    } satisfies FieldsOf<AlarmRecord['trigger']>),
    { scheduledTime: '', date: '', timeOfDay: '', timeZoneId: '' },
  ),
} satisfies FieldsOf<AlarmRecord>);

export const AlarmList = v.object({ alarms: readableItemsOf('alarms', Alarm) });
