import * as v from 'valibot';

import { behaviorId, createBehaviorPayload, type ValueMaker } from '../BehaviorPayload';
import { parseBehaviorData } from '../parseBehaviorData';

const Id = behaviorId('ConstantValueBehavior');
const DataSchema = v.object({ value: v.optional(v.unknown()) });

const createPayload = (value: unknown) => createBehaviorPayload(Id, { value });

/** A value that JSON can hold, as the input of another behaviour. */
export const ConstantValueBehavior = {
  Id,

  createPayload: Object.assign(createPayload, {
    /** The arguments of a callback that takes several. */
    tuple: (...values: unknown[]) => createPayload(values),
  }),

  resolve(data: unknown): ValueMaker {
    const { value } = parseBehaviorData(Id, DataSchema, data);
    return () => value;
  },
};
