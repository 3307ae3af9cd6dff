import { simulatedState } from '#simulator/state';

type Side = 'portrait' | 'landscape';

interface Stand {
  degrees: number;
  /** The phone's side. Null follows the application's orientation. */
  side: Side | null;
  /** The time until which the phone lies on its back. Null means forever. */
  liesUntil: number | null;
}

const LYING = 85;

/** How the phone stands. A new one leans on its shelf as the camera features want it. */
const stand = simulatedState<Stand>('phone.angle', () => ({
  degrees: 20,
  side: null,
  liesUntil: 0,
}));

const change = (part: Partial<Stand>) => stand.update((before) => ({ ...before, ...part }));

/** Whether the phone still lies on its back. Null stands for infinity, which JSON lacks. */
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
