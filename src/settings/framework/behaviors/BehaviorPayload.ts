import * as v from 'valibot';

import { printWidgetId, type WidgetId } from '../rendering/WidgetRecord';

/** Stands in a widget's JSON for something live: an operation, a picture, a changing value. */
export interface BehaviorPayload extends WidgetId {
  data: unknown;
  /** The behaviour whose value this one works on. */
  input?: BehaviorPayload;
  resolvedHook?: ResolvedBehavior;
}

/** Answers the present value. Call it while drawing: it may read the contexts around the widget. */
export interface ResolvedBehavior {
  (): unknown;
  behaviorRef: BehaviorPayload;
}

/**
 * Gives a behaviour's value for its input. A refreshed widget may have more or fewer behaviours than
 * before, so this reads the screen with React's `use` alone, and calls no hook that has an order.
 */
export type ValueMaker = (input: unknown) => unknown;

/** A kind of behaviour. */
export interface SubProcessor {
  Id: WidgetId;
  /** A kind whose data holds other behaviours resolves them with the second argument. */
  resolve(data: unknown, resolveInner: (payload: BehaviorPayload) => ResolvedBehavior): ValueMaker;
}

export const IdSchema = v.object({ name: v.string(), namespace: v.string(), version: v.number() });

/** Of any kind, known or not. Its data and input are checked when it is resolved. */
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
