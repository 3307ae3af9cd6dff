import { isCallableBehavior } from './BehaviorPayload';

function evaluate(value: unknown): unknown {
  return isCallableBehavior(value) ? value() : value;
}

/** Replaces resolved behaviors with their present values. Components call this while they draw. */
export const BehaviorGadgets = {
  use: evaluate,
  useAll: (record: Readonly<Record<string, unknown>>): Record<string, unknown> =>
    Object.fromEntries(Object.entries(record).map(([name, value]) => [name, evaluate(value)])),
};
