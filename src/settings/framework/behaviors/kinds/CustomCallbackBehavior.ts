import * as v from 'valibot';

import {
  behaviorId,
  createBehaviorPayload,
  type BehaviorPayload,
  type ValueMaker,
} from '../BehaviorPayload';
import { SubProcessorError } from '../errors';
import { parseBehaviorData } from '../parseBehaviorData';
import { customCallbackBehaviorManifest } from './customCallbackBehaviorManifest';

type Manifest = typeof customCallbackBehaviorManifest;

const Id = behaviorId('CustomCallbackBehavior');
const DataSchema = v.object({ packageName: v.string(), callbackName: v.string() });

/** Returns a record's own value, and nothing inherited, such as "constructor". */
function ownValue<Value>(record: Readonly<Record<string, Value>>, name: string) {
  return Object.hasOwn(record, name) ? record[name] : undefined;
}

function getCustomCallback(packageName: string, callbackName: string): ValueMaker {
  const callbacks = ownValue<Record<string, ValueMaker>>(
    customCallbackBehaviorManifest,
    packageName,
  );
  const callback = callbacks && ownValue(callbacks, callbackName);
  if (callback) return callback;

  throw new SubProcessorError(
    Id,
    `Callback signature not found in manifest: ${packageName}:${callbackName}`,
  );
}

/** Applies one of the callbacks in `customCallbackBehaviorManifest` to an input. */
export const CustomCallbackBehavior = {
  Id,

  createPayload: <Package extends keyof Manifest>(
    packageName: Package,
    callbackName: keyof Manifest[Package],
  ) => ({
    take: (input?: BehaviorPayload) =>
      createBehaviorPayload(Id, { packageName, callbackName }, input),
  }),

  resolve(data: unknown): ValueMaker {
    const { packageName, callbackName } = parseBehaviorData(Id, DataSchema, data);
    return getCustomCallback(packageName, callbackName);
  },
};
