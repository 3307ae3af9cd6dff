import { simulatedState } from '#simulator/state';

type Side = 'portrait' | 'landscape';

interface Stand {
  degrees: number;
  /** Null: as the application shows itself. */
  side: Side | null;
  /** It lies on its back until then. */
  liesUntil: number | null;
}

const LYING = 85;

/** A new phone leans on its shelf as the camera features want it. */
const stand = simulatedState<Stand>('phone.angle', () => ({
  degrees: 20,
  side: null,
  liesUntil: 0,
}));

const change = (part: Partial<Stand>) => stand.update((before) => ({ ...before, ...part }));

/** Null is for good, as JSON has no infinity. */
const isLying = (now: number) => {
  const { liesUntil } = stand.get();
  return liesUntil === null || now < liesUntil;
};

export const phoneStand = {
  isLying,
  current: () => {
    const { degrees, side } = stand.get();
    return { degrees: isLying(Date.now()) ? LYING : degrees, side };
  },
  lean: (degrees: number) => change({ degrees, liesUntil: 0 }),
  rotate: (side: Side) => change({ side }),
  fall: () => change({ liesUntil: null }),
  putUpAt: (moment: number) => change({ liesUntil: moment }),
};
