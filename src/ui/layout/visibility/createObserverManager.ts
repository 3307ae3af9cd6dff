import type { ViewInstance } from 'react-native';

import { getWindowDimensions } from '#ui/base';

export type Measurable = Pick<ViewInstance, 'measureInWindow'>;

interface ObservedElement {
  element: Measurable;
  callback: (isIntersecting: boolean) => void;
  isIntersecting: boolean;
}

/** Tracks which elements of a scrolling container are visible. */
export interface ObserverManager {
  /**
   * Observes an element, which may only be done once. The callback gets changes only. At first, an
   * element counts as invisible.
   */
  observe(element: Measurable, callback: (isIntersecting: boolean) => void): void;
  unobserve(element: Measurable): void;
  /** Checks whether one element is visible now, or all of them. */
  check(element?: Measurable): void;
  /** Tells whether the container itself is visible. If it isn't, neither are its elements. */
  setInView(inView: boolean): void;
}

interface ManagerOptions {
  getContainer?: () => Measurable | undefined;
  inView?: boolean;
}

interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

function measure(element: Measurable, onMeasured: (area: Area) => void) {
  element.measureInWindow((left, top, width, height) =>
    onMeasured({ left, top, right: left + width, bottom: top + height }),
  );
}

function overlap(...areas: Area[]): boolean {
  const edges = (side: keyof Area) => areas.map((area) => area[side]);
  return (
    Math.max(...edges('left')) < Math.min(...edges('right')) &&
    Math.max(...edges('top')) < Math.min(...edges('bottom'))
  );
}

/**
 * Creates an observer for a container. An element is visible if any part of it shows in both the
 * container and the window. All positions are measured in the window, because lists move their rows
 * and headers slide without an event.
 */
export function createObserverManager({
  getContainer,
  inView = true,
}: ManagerOptions = {}): ObserverManager {
  const registry = new Map<Measurable, ObservedElement>();
  let isContainerInView = inView;

  function report(record: ObservedElement, isIntersecting: boolean) {
    // The element may be gone when its measurement arrives.
    if (registry.get(record.element) !== record) return;
    if (record.isIntersecting === isIntersecting) return;

    record.isIntersecting = isIntersecting;
    record.callback(isIntersecting);
  }

  function check(element?: Measurable) {
    const records = [...registry.values()].filter((one) => !element || one.element === element);
    if (records.length === 0) return;

    const { width, height } = getWindowDimensions();
    const screen = { left: 0, top: 0, right: width, bottom: height };

    function checkWithin(frame: Area) {
      for (const record of records) {
        measure(record.element, (area) =>
          report(record, isContainerInView && overlap(area, frame, screen)),
        );
      }
    }

    const container = getContainer?.();
    if (container) measure(container, checkWithin);
    else checkWithin(screen);
  }

  return {
    observe(element, callback) {
      if (registry.has(element)) return;
      registry.set(element, { element, callback, isIntersecting: false });
      check(element);
    },
    unobserve: (element) => void registry.delete(element),
    check,
    setInView(isInView) {
      if (isInView === isContainerInView) return;
      isContainerInView = isInView;
      check();
    },
  };
}
