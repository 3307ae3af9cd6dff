import type { PlayerOrders } from '#camera-workouts/base';

type ShownVideo = NonNullable<PlayerOrders['currentVideo']>;

/** A clip in a player of its own. */
export interface LoadedClip {
  /** One that is shown again later is loaded again. */
  key: number;
  video: ShownVideo;
}

export interface Reel {
  current?: LoadedClip;
  next?: LoadedClip;
  /** How many were loaded so far. */
  count: number;
}

const holds = (clip: LoadedClip | undefined, video: ShownVideo | undefined) =>
  clip?.video.videoMediaId === video?.videoMediaId;

/** Players stay with their clip: the next one's turn comes without loading. */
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
