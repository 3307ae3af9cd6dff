/** How far a finger has to pull, in points. */
export const FULL_PULL = 80;
/** Up to this distance, in points, it counts as a press. */
const SLACK = 10;

interface PullListener {
  onMove(distance: number): void;
  onRelease(isFarEnough: boolean): void;
}

type Point = Pick<MouseEvent, 'clientX' | 'clientY'>;

/** Follows a finger or the mouse that pulls down while `scroller` is at its top. */
export function watchForPull(
  scroller: HTMLElement,
  { onMove, onRelease }: PullListener,
): () => void {
  let start: Point | undefined;
  let distance = 0;

  function begin(point: Point | undefined) {
    start = scroller.scrollTop <= 0 ? point : undefined;
  }

  function move(point: Point | undefined) {
    if (!start || !point) return;
    const down = point.clientY - start.clientY;
    const isPull =
      scroller.scrollTop <= 0 && down > Math.max(SLACK, Math.abs(point.clientX - start.clientX));
    distance = isPull ? down : 0;
    onMove(distance);
  }

  function end(isLetGo: boolean) {
    if (start) onRelease(isLetGo && distance >= FULL_PULL);
    start = undefined;
    distance = 0;
  }

  const watching = new AbortController();
  const options = { signal: watching.signal, passive: true, capture: true };
  scroller.addEventListener('touchstart', ({ touches }) => begin(touches[0]), options);
  scroller.addEventListener('touchmove', ({ touches }) => move(touches[0]), options);
  scroller.addEventListener('touchend', () => end(true), options);
  scroller.addEventListener('touchcancel', () => end(false), options);
  scroller.addEventListener('mousedown', begin, options);
  scroller.addEventListener('mousemove', move, options);
  scroller.ownerDocument.addEventListener('mouseup', () => end(true), options);
  return () => watching.abort();
}
