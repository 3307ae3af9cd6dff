import type { PlayerOrders } from '#camera-workouts/base';

type ShownVideo = NonNullable<PlayerOrders['currentVideo']>;

/** A clip with its own player. */
export interface LoadedClip {
  /** A unique key. A clip that shows again later gets a new one, so that it's loaded again. */
  key: number;
  video: ShownVideo;
}

export interface Reel {
  current?: LoadedClip;
  next?: LoadedClip;
  /** How many clips were loaded so far. */
  count: number;
}

const holds = (clip: LoadedClip | undefined, video: ShownVideo | undefined) =>
  clip?.video.videoMediaId === video?.videoMediaId;

/** Gives each clip its own player, so that the next one can start without loading. */
export function turnReel(reel: Reel, orders: Pick<PlayerOrders, 'currentVideo' | 'nextVideo'>) {
  const { currentVideo, nextVideo } = orders;
  let { count } = reel;
  const load = (video: ShownVideo | undefined) => video && { key: (count += 1), video };

  const isNextsTurn = !holds(reel.current, currentVideo) && holds(reel.next, currentVideo);
  const kept = isNextsTurn ? reel.next : reel.current;
  const current = holds(kept, currentVideo) ? kept : load(currentVideo);
  const next = !isNextsTurn && holds(reel.next, nextVideo) ? reel.next : load(nextVideo);
  return current === reel.current && next === reel.next ? reel : { current, next, count };
}
