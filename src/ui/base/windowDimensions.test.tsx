/*
 * Checks the window's measurements where they change meaning: around the cut-off of 340 points,
 * before the first measurement, and with insets around the window.
 */
import { render, renderHook } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { resizeWindow } from '#simulator/testing';
import {
  BinarySmallScreenLayout,
  getTopSafeAreaInset,
  isSmallWindowWidth,
  safeGetPhoneWidth,
  useIsSmallWindowWidth,
  useSafeWindowDimensions,
} from '#ui/base';

// Exactly 340 tells the two rules apart: the layout still counts it as small (`<=`), but the
// window check doesn't (`<`).
test.each([
  { width: 339, layout: 'small', isSmallWindow: true },
  { width: 340, layout: 'small', isSmallWindow: false },
  { width: 341, layout: 'large', isSmallWindow: false },
])('a window of $width points', ({ width, layout, isSmallWindow }) => {
  const { result } = renderHook(useIsSmallWindowWidth);
  // The hook is mounted before the resize to prove that it follows one. The layout is drawn
  // afterwards, since it reads the width only when it's drawn.
  resizeWindow({ width });
  const { container } = render(<BinarySmallScreenLayout small="small" large="large" />);

  expect(container.textContent).toBe(layout);
  expect([isSmallWindowWidth(), result.current]).toEqual([isSmallWindow, isSmallWindow]);
});

test('a window that is not measured yet counts as the narrowest phone', () => {
  expect(safeGetPhoneWidth()).toBe(390);
  resizeWindow({ width: 0 });
  expect(safeGetPhoneWidth()).toBe(320);
});

test('the safe window leaves out what the phone covers', async () => {
  const insets = { top: 40, right: 5, bottom: 4, left: 15 };
  const { result } = renderHook(useSafeWindowDimensions, {
    wrapper: (props) => <SafeAreaInsetsContext value={insets} {...props} />,
  });

  // The width is 390 - 15 - 5 = 370, and 40 + 4 points are taken off the height.
  expect(result.current).toEqual({ width: 370, height: 800 });
  expect(await getTopSafeAreaInset()).toBe(simulatedPhone.safeArea.insets().top);
});
