import * as v from 'valibot';

import {
  behaviorId,
  createBehaviorPayload,
  type BehaviorPayload,
  type ValueMaker,
} from '../BehaviorPayload';
import { parseBehaviorData } from '../parseBehaviorData';

const Id = behaviorId('SelectPropertyBehavior');
const DataSchema = v.object({ propertyName: v.string() });

/** A property of another behavior's value. Undefined if there is no value. */
export const SelectPropertyBehavior = {
  Id,

  createPayload: () => ({
    take: (input: BehaviorPayload) => ({
      select: (propertyName: string) => createBehaviorPayload(Id, { propertyName }, input),
    }),
  }),

  resolve(data: unknown): ValueMaker {
    const { propertyName } = parseBehaviorData(Id, DataSchema, data);
    return (input): unknown =>
      typeof input === 'object' && input !== null ? Reflect.get(input, propertyName) : undefined;
  },
};
