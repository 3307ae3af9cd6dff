import { use, useEffect, useState } from 'react';

import { PageFocusContext } from '#platform/analytics';
import { createMetrics, StandardMetricNames } from '#platform/metrics';

import { createObserverManager, type Measurable } from './createObserverManager';
import { ObserverContext, windowManager } from './ObserverContext';

const HANDLE_SCROLL = 'useIntersectionObserver:handleScroll';
const HANDLE_LAYOUT = 'useIntersectionObserver:handleLayout';

/**
 * The minimum time between two checks, because a page whose header follows the finger reports every
 * frame.
 */
const SCROLL_CHECK_INTERVAL_MS = 50;

const uiLibraryMetricRecorder = createMetrics({
  serviceName: 'RivuzeShellUILibrary',
  metrics: {
    [HANDLE_SCROLL]: [StandardMetricNames.ExecutionTime],
    [HANDLE_LAYOUT]: [StandardMetricNames.ExecutionTime],
  },
});

/** The ref of a scroll view or of a list. */
export interface ScrollingNode {
  getNativeScrollRef(): unknown;
}

function isMeasurable(view: unknown): view is Measurable {
  return typeof view === 'object' && view !== null && 'measureInWindow' in view;
}

function createContainerObserver(inView: boolean) {
  let node: ScrollingNode | null = null;

  function getContainer() {
    const view = node?.getNativeScrollRef();
    return isMeasurable(view) ? view : undefined;
  }

  const manager = createObserverManager({ getContainer, inView });
  const checkScrolled = uiLibraryMetricRecorder.timedFunction(HANDLE_SCROLL)(() => manager.check());
  let nextCheck: ReturnType<typeof setTimeout> | undefined;

  return {
    manager,
    getContainer,
    setNode(next: ScrollingNode | null) {
      node = next;
    },
    handleScroll() {
      nextCheck ??= setTimeout(() => {
        nextCheck = undefined;
        checkScrolled();
      }, SCROLL_CHECK_INTERVAL_MS);
    },
    handleLayout: uiLibraryMetricRecorder.timedFunction(HANDLE_LAYOUT)(() => manager.check()),
  };
}

/**
 * Creates the observer of a scrolling container. One inside another, such as a carousel in a page,
 * waits until it is visible.
 */
export function useIntersectionObserverManager() {
  const enclosing = use(ObserverContext);
  const isNested = enclosing !== windowManager;
  // Phones report the positions on a covered page as if it were in front.
  const isInFront = !isNested && use(PageFocusContext);
  const [observer] = useState(() => createContainerObserver(isInFront));

  useEffect(() => {
    if (!isNested) observer.manager.setInView(isInFront);
  }, [isNested, isInFront, observer]);

  useEffect(() => {
    const container = observer.getContainer();
    if (!isNested || !container) return undefined;

    enclosing.observe(container, observer.manager.setInView);
    return () => enclosing.unobserve(container);
  }, [enclosing, isNested, observer]);

  return observer;
}
