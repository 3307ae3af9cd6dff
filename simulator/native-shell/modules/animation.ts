/*
 * Keeps the value of an animated node under its tag, and replaces the motion of an animation by
 * one timer for its end. Starting an animation sets that timer, and when it fires, the target
 * value is stored, listeners hear of it through an event, and the caller gets its result. Stopping
 * takes the same way out, but leaves the value as it was. Links between nodes, offsets and
 * bindings to views have no effect here.
 */
import type { Device, NativeModules } from './Device';

interface Animation {
  type: 'frames' | 'spring' | 'decay';
  frames?: number[];
  toValue?: number;
  iterations?: number;
}

/**
 * `finished` is false for an animation that was stopped before its end.
 */
type OnEnd = (result: { finished: boolean; value: number }) => void;

const FRAME_MS = 1000 / 60;
/** The length of a spring or a decay, for which callers give none. */
const USUAL_MS = 300;

/** Animations last as long as they should, and arrive at their last value in one step. */
export function animationModules({ system, timers, emit }: Device): NativeModules {
  const values = new Map<number, number>();
  // Holds the function that stops an animation, by the animation's id, for as long as it runs.
  const running = new Map<number, () => void>();
  const watched = new Set<number>();
  const ignore = () => {};
  // A tag without a stored value, such as that of a dropped node, counts as 0.
  const valueOf = (tag: number) => values.get(tag) ?? 0;

  function setValue(tag: number, value: number) {
    values.set(tag, value);
    if (watched.has(tag)) emit('onAnimatedValueUpdate', { tag, value, offset: 0 });
  }

  function start(id: number, tag: number, animation: Animation, onEnd: OnEnd) {
    const { frames, toValue, iterations = 1 } = animation;
    const end = (finished: boolean) => {
      // The id goes first, so that a stop requested from within `onEnd` finds nothing left to end.
      running.delete(id);
      if (finished && toValue !== undefined) setValue(tag, toValue);
      onEnd({ finished, value: valueOf(tag) });
    };
    // 30 frames last 30 × 1000 / 60 = 500 ms, and with 2 iterations the end comes after 1000 ms. A
    // negative count means an endless loop: it gets no timer, and ends through `stopAnimation`
    // alone.
    const once = frames ? frames.length * FRAME_MS : USUAL_MS;
    const timer = iterations < 0 ? undefined : timers.after(once * iterations, () => end(true));
    running.set(id, () => {
      timers.cancel(timer);
      end(false);
    });
  }

  return {
    [system === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: {
      createAnimatedNode(tag: number, { value }: { value?: number }) {
        if (value !== undefined) values.set(tag, value);
      },
      getValue: (tag: number, answer: (value: number) => void) => answer(valueOf(tag)),
      setAnimatedNodeValue: setValue,
      startListeningToAnimatedNodeValue: (tag: number) => void watched.add(tag),
      stopListeningToAnimatedNodeValue: (tag: number) => void watched.delete(tag),
      startAnimatingNode: start,
      // An id that has already ended is no longer in the map, so stopping it does nothing.
      stopAnimation: (id: number) => running.get(id)?.(),
      dropAnimatedNode: (tag: number) => void values.delete(tag),
      startOperationBatch: ignore,
      finishOperationBatch: ignore,
      updateAnimatedNodeConfig: ignore,
      connectAnimatedNodes: ignore,
      disconnectAnimatedNodes: ignore,
      setAnimatedNodeOffset: ignore,
      flattenAnimatedNodeOffset: ignore,
      extractAnimatedNodeOffset: ignore,
      connectAnimatedNodeToView: ignore,
      disconnectAnimatedNodeFromView: ignore,
      restoreDefaultValues: ignore,
      addAnimatedEventToView: ignore,
      removeAnimatedEventFromView: ignore,
      addListener: ignore,
      removeListeners: ignore,
    },
  };
}
