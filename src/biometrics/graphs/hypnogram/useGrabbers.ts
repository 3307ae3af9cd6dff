import { useRef, useState } from 'react';

import { ONE_MINUTE_MS } from '#platform/utilities';

import { moveGrabber, type Side, type Span } from './moveGrabber';

export interface GrabberControls {
  grab: () => void;
  /** Moves the grabber by so many points from where it was grabbed. */
  drag: (distance: number) => void;
  drop: () => void;
  /** Moves the grabber without a finger: -1 is a little earlier, 1 a little later. */
  step: (direction: number) => void;
}

export interface GrabberListeners {
  onGrab: (side: Side) => void;
  onDrop: (side: Side) => void;
  onChange: (chosen: Span) => void;
}

const STEP_MS = 5 * ONE_MINUTE_MS;

/** The chosen part of a night that is drawn this wide. At first it is the whole night. */
export function useGrabbers(night: Span, width: number, listeners: GrabberListeners) {
  const [chosen, setChosen] = useState(night);
  // The finger may let go before its last move has been drawn.
  const gesture = useRef({ grabbed: night, latest: night });
  const msPerPoint = (night.end - night.start) / Math.max(1, width);

  function moveBy(side: Side, milliseconds: number) {
    const { grabbed } = gesture.current;
    const latest =
      milliseconds === 0
        ? grabbed
        : moveGrabber(grabbed, side, grabbed[side] + milliseconds, night);
    gesture.current = { grabbed, latest };
    setChosen(latest);
  }

  function settle(side: Side) {
    const { grabbed, latest } = gesture.current;
    gesture.current = { grabbed: latest, latest };
    if (latest[side] !== grabbed[side]) listeners.onChange(latest);
  }

  const controlsOf = (side: Side): GrabberControls => ({
    grab: () => listeners.onGrab(side),
    drag: (distance) => moveBy(side, distance * msPerPoint),
    drop() {
      listeners.onDrop(side);
      settle(side);
    },
    step(direction) {
      moveBy(side, direction * STEP_MS);
      settle(side);
    },
  });

  return {
    chosen,
    /** Each offset is counted from the grabber's own end of the night, in points. */
    grabberLeftVal: (chosen.start - night.start) / msPerPoint,
    grabberRightVal: (chosen.end - night.end) / msPerPoint,
    controlsOf,
  };
}
