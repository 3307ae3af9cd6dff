import type { FunctionComponent } from 'react';

/** A page that shows one component, with the props of each of its variants. */
export interface MireoDebugPageEntry<Props extends object = object> {
  pageName: string;
  /**
   * This is declared as a method, because methods accept a component that needs more than `object`.
   */
  Page: { draw(props: Props): ReturnType<FunctionComponent> }['draw'];
  variants: readonly (readonly [name: string, props: Props])[];
  profilingTimes: readonly [number, number];
  profilingCount?: number;
}
