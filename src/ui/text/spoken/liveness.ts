import { createContext } from 'react';
import type { ViewProps } from 'react-native';

/**
 * When a text is announced: as soon as it appears, interrupting other speech ("at once") or after
 * it ("in turn"), or only when it has changed.
 */
export type Liveness = 'at once' | 'in turn' | 'when changed';

/** The liveness of the region around a text. */
export const LivenessContext = createContext<Liveness | undefined>(undefined);

type LiveProps = Pick<ViewProps, 'role' | 'aria-live'>;

/** The liveness as props for a browser, within a region of the given liveness. */
export function livenessOf(
  { role, 'aria-live': live }: LiveProps,
  around?: Liveness,
): Liveness | undefined {
  if (live === 'off') return undefined;
  if (live === 'assertive') return 'at once';
  if (role === 'alert' || role === 'status') return 'in turn';
  return live ? 'when changed' : around;
}
