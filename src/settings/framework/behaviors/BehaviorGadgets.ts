import { isCallableBehavior } from './BehaviorPayload';

function evaluate(value: unknown): unknown {
  return isCallableBehavior(value) ? value() : value;
}

/** For a component while it draws: each resolved behaviour gives way to its present value. */
export const BehaviorGadgets = {
  use: evaluate,
  useAll: (record: Readonly<Record<string, unknown>>): Record<string, unknown> =>
    Object.fromEntries(Object.entries(record).map(([name, value]) => [name, evaluate(value)])),
};
