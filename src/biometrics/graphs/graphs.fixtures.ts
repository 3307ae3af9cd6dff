import { screen } from '@testing-library/react';

/** All texts of the drawings, from the lowest layer. */
export const readLabels = () =>
  Array.from(document.querySelectorAll('text'), (label) => label.textContent).join(' ');

export const readAll = (testID: string, attribute: string) =>
  screen.queryAllByTestId(testID).map((shape) => shape.getAttribute(attribute));

/** Points with these values at 1, 2, 3… */
export const pointsOf = (...values: (number | null)[]) =>
  values.map((y, index) => ({ x: index + 1, y }));
