import { fireEvent } from '@testing-library/react';

/**
 * Clicks on the view that lies under the finger. The test's browser has no layout, so a click on
 * the control itself would go through.
 */
export function touch(control: HTMLElement): void {
  const cover = Array.from(document.querySelectorAll('*')).find((one) => {
    const { position, top, bottom } = getComputedStyle(one);
    return (
      [position, top, bottom].join() === 'absolute,0px,0px' &&
      one.parentElement?.contains(control) &&
      control.compareDocumentPosition(one) === Node.DOCUMENT_POSITION_FOLLOWING
    );
  });
  fireEvent.click(cover ?? control);
}
