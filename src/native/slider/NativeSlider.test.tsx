import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { NativeSlider } from './index';

test('reports each move, completes once, and goes where its caller puts it', () => {
  const heard = { onValueChange: vi.fn(), onSlidingComplete: vi.fn() };
  const draw = (value: number) => (
    <NativeSlider
      accessibilityLabel="Volume"
      minimumValue={0}
      maximumValue={100}
      value={value}
      {...heard}
    />
  );
  const { rerender } = render(draw(40));
  const slider = screen.getByRole<HTMLInputElement>('slider', { name: 'Volume' });

  for (const value of [50, 60]) fireEvent.change(slider, { target: { value } });
  fireEvent.pointerUp(slider);
  fireEvent.blur(slider);
  expect(heard.onValueChange.mock.calls).toEqual([[50], [60]]);
  expect(heard.onSlidingComplete.mock.calls).toEqual([[60]]);
  expect(slider.value).toBe('60');

  rerender(draw(60));
  rerender(draw(40));
  expect(slider.value).toBe('40');
});
