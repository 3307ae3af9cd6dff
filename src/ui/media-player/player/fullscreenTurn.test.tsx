import { act, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { RivuzeBottomSheet } from '#ui/sheets';

import { FullscreenWindow } from './FullscreenWindow';

test('on iOS, a sheet that comes during a film in full screen waits for its end', async () => {
  simulatedPhone.platform.set('ios');
  const draw = (isFilm: boolean, isSheet: boolean) => (
    <>
      {isFilm && (
        <FullscreenWindow accessibilityLabel="Film" onRequestClose={() => {}}>
          {null}
        </FullscreenWindow>
      )}
      <RivuzeBottomSheet visible={isSheet} title="Your band needs you" />
    </>
  );
  const { rerender } = render(draw(true, false));
  await screen.findByLabelText('Film');

  rerender(draw(true, true));
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(screen.queryByText('Your band needs you')).toBeNull();

  rerender(draw(false, true));
  await vi.waitFor(() => expect(screen.getByText('Your band needs you')).toBeTruthy());
});
