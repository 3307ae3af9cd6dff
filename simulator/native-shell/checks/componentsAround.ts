import { type AnyFunction, isFunction, isRecord } from '../engine/values';
import type { ViewNode } from '../views/ViewNode';

/** A component's function, also behind `memo` and `forwardRef`. */
function functionOf(type: unknown): AnyFunction | undefined {
  if (isFunction(type)) return type;
  return isRecord(type) ? functionOf(type.type ?? type.render) : undefined;
}

/**
 * Finds a component's place in the bundle. An engine only tells it in an error's stack, so the
 * component is called without props to make it fail.
 */
function findPlace(component: AnyFunction): string | undefined {
  try {
    component();
  } catch (error) {
    const frames = error instanceof Error ? String(error.stack).split('\n') : [];
    const called = frames[frames.findIndex((frame) => frame.includes('findPlace')) - 1];
    return /([^\s(]+:\d+:\d+)\)?$/.exec(called ?? '')?.[1];
  }
  return undefined;
}

/** Where the components are in the bundle that have drawn this view, from the inside out. */
export function componentsAround({ instance }: ViewNode): string[] {
  const found = new Set<string>();
  for (let fiber = instance; isRecord(fiber); fiber = fiber.return) {
    const component = functionOf(fiber.type);
    const place = component && findPlace(component);
    if (place) found.add(place);
  }
  return [...found];
}
