import type { RenderState } from '../../period';

/** Not built yet. */
export function SleepEducationCarousel(_props: { renderState: RenderState }) {
  return null;
}
