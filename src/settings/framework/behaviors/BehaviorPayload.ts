import * as v from 'valibot';

import { printWidgetId, type WidgetId } from '../rendering/WidgetRecord';

/** Represents something live in a widget's JSON: an operation, a picture or a changing value. */
export interface BehaviorPayload extends WidgetId {
  data: unknown;
  /** Another behavior, whose value is this one's input. */
  input?: BehaviorPayload;
  resolvedHook?: ResolvedBehavior;
}

/**
 * Returns the present value. Call it while drawing, as it may read the contexts around the widget.
 */
export interface ResolvedBehavior {
  (): unknown;
  behaviorRef: BehaviorPayload;
}

/**
 * Calculates a behavior's value from its input. It may only use React's `use`, and no hooks that
 * need a fixed order, as a refreshed widget may have more or fewer behaviors than before.
 */
export type ValueMaker = (input: unknown) => unknown;

/** Handles one kind of behavior. */
export interface SubProcessor {
  Id: WidgetId;
  /**
   * Resolves a behavior. If its data contain other behaviors, those are resolved with the second
   * argument.
   */
  resolve(data: unknown, resolveInner: (payload: BehaviorPayload) => ResolvedBehavior): ValueMaker;
}

export const IdSchema = v.object({ name: v.string(), namespace: v.string(), version: v.number() });

/**
 * Whether a value looks like a behavior of any kind. Its data and input are only checked when it's
 * resolved.
 */
export function hasBehaviorForm(value: unknown): value is BehaviorPayload {
  return v.is(IdSchema, value);
}

export function isCallableBehavior(value: unknown): value is ResolvedBehavior {
  return typeof value === 'function' && 'behaviorRef' in value;
}

export function behaviorId(name: string): WidgetId {
  return { name, namespace: 'RivuzeCore', version: 1 };
}

export function compareBehaviorId(one: WidgetId, other: WidgetId): boolean {
  return printWidgetId(one) === printWidgetId(other);
}

export function createBehaviorPayload(
  id: WidgetId,
  data: object,
  input?: BehaviorPayload,
): BehaviorPayload {
  return { ...id, data, input };
}
