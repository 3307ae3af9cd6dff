import type { CatalogVideo } from '#camera-workouts/slice';

import type { ConstraintProps } from './ConstraintProps';

/** The reasons against a clip. The first one that is true refuses it. */
export type Refusals = Readonly<Record<string, () => boolean>>;

export const findRefusal = (refusals: Refusals): string | undefined =>
  Object.keys(refusals).find((reason) => refusals[reason]?.());

/** Whether the clip may play. If not, the reason is recorded for developers. */
export function isAccepted(
  clip: CatalogVideo,
  { debug }: ConstraintProps,
  refusals: Refusals,
): boolean {
  const reason = findRefusal(refusals);
  if (reason === undefined) debug.onVideoNotFiltered(clip);
  else debug.onVideoFiltered(clip, reason);
  return reason === undefined;
}
