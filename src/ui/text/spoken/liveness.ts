import { createContext } from 'react';
import type { ViewProps } from 'react-native';

/**
 * When a text is said by itself: as soon as it's there, even amid other speech ("at once") or after it
 * ("in turn"), or only once it has changed.
 */
export type Liveness = 'at once' | 'in turn' | 'when changed';

/** Of the live region around a text. */
export const LivenessContext = createContext<Liveness | undefined>(undefined);

type LiveProps = Pick<ViewProps, 'role' | 'aria-live'>;

/** As a browser takes them, within a region of the given liveness. */
export function livenessOf(
  { role, 'aria-live': live }: LiveProps,
  around?: Liveness,
): Liveness | undefined {
  if (live === 'off') return undefined;
  if (live === 'assertive') return 'at once';
  if (role === 'alert' || role === 'status') return 'in turn';
  return live ? 'when changed' : around;
}
