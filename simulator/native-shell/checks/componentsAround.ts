import { type AnyFunction, isFunction, isRecord } from '../engine/values';
import type { ViewNode } from '../views/ViewNode';

/** A component's function, also behind `memo` and `forwardRef`. */
function functionOf(type: unknown): AnyFunction | undefined {
  if (isFunction(type)) return type;
  return isRecord(type) ? functionOf(type.type ?? type.render) : undefined;
}

/** An engine tells that in a stack alone: without props, or outside of React's work, a component fails. */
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

/** Where in the bundle the components stand that have drawn this view, from the inside out. */
export function componentsAround({ instance }: ViewNode): string[] {
  const found = new Set<string>();
  for (let fiber = instance; isRecord(fiber); fiber = fiber.return) {
    const component = functionOf(fiber.type);
    const place = component && findPlace(component);
    if (place) found.add(place);
  }
  return [...found];
}
