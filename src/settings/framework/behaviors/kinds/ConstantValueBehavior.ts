import * as v from 'valibot';

import { behaviorId, createBehaviorPayload, type ValueMaker } from '../BehaviorPayload';
import { parseBehaviorData } from '../parseBehaviorData';

const Id = behaviorId('ConstantValueBehavior');
const DataSchema = v.object({ value: v.optional(v.unknown()) });

const createPayload = (value: unknown) => createBehaviorPayload(Id, { value });

/** A constant value that JSON can contain, for use as another behavior's input. */
export const ConstantValueBehavior = {
  Id,

  createPayload: Object.assign(createPayload, {
    /** Several arguments for a callback. */
    tuple: (...values: unknown[]) => createPayload(values),
  }),

  resolve(data: unknown): ValueMaker {
    const { value } = parseBehaviorData(Id, DataSchema, data);
    return () => value;
  },
};
