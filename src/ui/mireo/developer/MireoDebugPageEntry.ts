import type { FunctionComponent } from 'react';

/** A page that shows one component, with the props of each of its variants. */
export interface MireoDebugPageEntry<Props extends object = object> {
  pageName: string;
  /** Declared as a method, since those accept a component that asks for more than `object`. */
  Page: { draw(props: Props): ReturnType<FunctionComponent> }['draw'];
  variants: readonly (readonly [name: string, props: Props])[];
  profilingTimes: readonly [number, number];
  profilingCount?: number;
}
