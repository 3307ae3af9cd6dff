import * as v from 'valibot';

import { ifReadable, type FieldsOf } from '#platform/utilities';
import type { HealthSessionInstance as HealthSessionInstanceRecord } from '#programs/base';

import { Id, OptionalText, Text } from './content';
import { Status } from './experiments';
import { readableItemsOf } from './lenient';

export const HealthSessionInstance = v.object({
  sessionInstanceId: Id,
  sessionInstanceVersion: v.number(),
  contentId: Id,
  contentVersion: Text,
  contentType: v.string(),
  createdTime: v.string(),
  startTime: v.string(),
  completedAt: OptionalText,
  userTimeZone: v.string(),
  status: Status,
  instanceMetadata: ifReadable(v.record(v.string(), v.string())),
} satisfies FieldsOf<HealthSessionInstanceRecord>);

export const HealthSessionInstances = readableItemsOf('health sessions', HealthSessionInstance);
