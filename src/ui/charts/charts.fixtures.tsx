import { render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';

import { RivuzeChartFrame, type RivuzeChartFrameProps } from './frame/RivuzeChartFrame';

/** Draws layers in a frame whose plot is 300 wide and 100 high, from the top left corner. */
export function renderInFrame(layers: ReactNode, props?: Partial<RivuzeChartFrameProps>) {
  return render(
    <RivuzeChartFrame width={300} height={100} padding={0} {...props}>
      {layers}
    </RivuzeChartFrame>,
  );
}

export const readLabels = () =>
  Array.from(document.querySelectorAll('text'), (label) => label.textContent).join(' ');

export const readAll = (testID: string, attribute: string) =>
  screen.queryAllByTestId(testID).map((shape) => shape.getAttribute(attribute));
