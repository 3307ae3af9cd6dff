import { act } from '@testing-library/react';

const USUAL_SIZE = { width: 390, height: 844 };
const ROW_HEIGHT = 48;

let windowSize = USUAL_SIZE;

const pixels = (length: string) => (length.endsWith('px') ? Number.parseFloat(length) : undefined);

/** What stands for the rows that a list leaves out has a height of its own. */
function heightOfContent({ children }: HTMLElement): number {
  return Array.from(children).reduce(
    (height, child) => height + ((child instanceof HTMLElement && pixels(child.style.height)) || 0),
    0,
  );
}

/** What the element's own style says, or else the size of the screen, and room for its content. */
function sizeOf(element: HTMLElement) {
  // A list recycles its rows by placing them: were each as high as the screen, it would draw two.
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

/** Nothing is laid out in tests: without this every size is 0, and charts and lists stay empty. */
export function giveElementsASize(): void {
  measure('offsetWidth', 'width');
  measure('clientWidth', 'width');
  measure('offsetHeight', 'height');
  measure('clientHeight', 'height');

  HTMLElement.prototype.getBoundingClientRect = function () {
    const { width, height } = sizeOf(this);
    return new DOMRect(0, 0, width, height);
  };
  Object.assign(globalThis, { ResizeObserver: FirstSizeObserver });
  // The video player asks for it whenever it is drawn.
  Object.assign(screen, { orientation: { lock: async () => {}, unlock: () => {} } });
}

/** Another phone's window, until the test ends. Without a size, the usual one. */
export function resizeWindow(size: Partial<typeof USUAL_SIZE> = {}): void {
  const next = { ...USUAL_SIZE, ...size };
  if (next.width === windowSize.width && next.height === windowSize.height) return;

  windowSize = next;
  act(() => void window.dispatchEvent(new Event('resize')));
}
