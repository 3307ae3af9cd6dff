import { act } from '@testing-library/react';

const USUAL_SIZE = { width: 390, height: 844 };
const ROW_HEIGHT = 48;

let windowSize = USUAL_SIZE;

const pixels = (length: string) => (length.endsWith('px') ? Number.parseFloat(length) : undefined);

/** The height of a list's spacers, which stand for rows that it leaves out. */
function heightOfContent({ children }: HTMLElement): number {
  return Array.from(children).reduce(
    (height, child) => height + ((child instanceof HTMLElement && pixels(child.style.height)) || 0),
    0,
  );
}

/** The size in the element's own style, or else that of the screen, with room for its content. */
function sizeOf(element: HTMLElement) {
  // A list positions its rows absolutely. If each were as high as the screen, the list would draw
  // only two.
  const isPlacedRow = element.style.position === 'absolute';
  return {
    width: pixels(element.style.width) ?? windowSize.width,
    height:
      pixels(element.style.height) ??
      (isPlacedRow ? ROW_HEIGHT : Math.max(windowSize.height, heightOfContent(element))),
  };
}

/** Reports each element once, as a browser does when it begins to observe it. */
class FirstSizeObserver implements ResizeObserver {
  private readonly observed = new Set<Element>();

  constructor(private readonly report: (entries: Partial<ResizeObserverEntry>[]) => void) {}

  observe(target: Element) {
    this.observed.add(target);
    queueMicrotask(() => {
      if (!this.observed.has(target)) return;
      this.report([{ target, contentRect: target.getBoundingClientRect() }]);
    });
  }

  unobserve(target: Element) {
    this.observed.delete(target);
  }

  disconnect() {
    this.observed.clear();
  }
}

function measure(property: string, side: 'width' | 'height') {
  Object.defineProperty(HTMLElement.prototype, property, {
    configurable: true,
    get(this: HTMLElement) {
      return sizeOf(this)[side];
    },
  });
}

/**
 * Gives elements a size in tests, where nothing is laid out: otherwise every size is 0, and charts
 * and lists stay empty. A touch gets its place on the page, too.
 */
export function giveElementsASize(): void {
  measure('offsetWidth', 'width');
  measure('clientWidth', 'width');
  measure('offsetHeight', 'height');
  measure('clientHeight', 'height');

  HTMLElement.prototype.getBoundingClientRect = function () {
    const { width, height } = sizeOf(this);
    return new DOMRect(0, 0, width, height);
  };
  for (const type of ['mousedown', 'mousemove', 'mouseup', 'click'] as const) {
    // Those of user-event have a place that can't be set.
    const place = (event: MouseEvent) => void Reflect.set(event, 'pageX', event.clientX);
    window.addEventListener(type, place, { capture: true });
  }
  Object.assign(globalThis, { ResizeObserver: FirstSizeObserver });
  // The video player reads this whenever it is drawn.
  Object.assign(screen, { orientation: { lock: async () => {}, unlock: () => {} } });
}

/**
 * Sets the window's size to another phone's, until the test ends. Without a size, it's the usual
 * one.
 */
export function resizeWindow(size: Partial<typeof USUAL_SIZE> = {}): void {
  const next = { ...USUAL_SIZE, ...size };
  if (next.width === windowSize.width && next.height === windowSize.height) return;

  windowSize = next;
  act(() => void window.dispatchEvent(new Event('resize')));
}
