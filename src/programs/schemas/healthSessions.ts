import * as v from 'valibot';

import { ifReadable, readableItemsOf, type FieldsOf } from '#platform/utilities';
import type { HealthSessionInstance as HealthSessionInstanceRecord } from '#programs/base';

import { Id, OptionalText, Text } from './content';
import { Status } from './experiments';

export const HealthSessionInstance = v.object({
  sessionInstanceId: OptionalText,
  sessionInstanceVersion: ifReadable(v.number()),
  contentId: Id,
  contentVersion: Text,
  contentType: v.string(),
  createdTime: OptionalText,
  startTime: OptionalText,
  completedAt: OptionalText,
  userTimeZone: OptionalText,
  status: Status,
  instanceMetadata: ifReadable(v.record(v.string(), v.string())),
} satisfies FieldsOf<HealthSessionInstanceRecord>);

export const HealthSessionInstances = readableItemsOf('health sessions', HealthSessionInstance);
