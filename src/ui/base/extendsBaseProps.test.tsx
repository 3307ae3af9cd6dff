/*
 * Checks how the kit's base props turn into a view's accessibility props, first as plain objects
 * and then in a drawn tree, where hiding a parent has to hide its content too. The last test
 * covers the switches for automated tests, which `extendsBaseProps` consults once `accessible` is
 * false.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import {
  disableAccessibilityForTesting,
  disableAccessibleForiOSTesting,
  extendsBaseProps,
  RivuzeBaseComponent,
  type RivuzeBaseProps,
} from '#ui/base';

const shown = { accessibilityElementsHidden: false, 'aria-hidden': false };
const hidden = { accessibilityElementsHidden: true, 'aria-hidden': true };

test.each<[RivuzeBaseProps, object]>([
  [{}, shown],
  [
    { accessible: true, testID: 'save' },
    { ...shown, accessible: true, testID: 'save' },
  ],
  [{ accessible: false }, hidden],
  [{ accessible: false, accessibilityElementsHidden: false }, shown],
  [
    { accessible: false, enableiOSA11yForStore: true },
    { ...hidden, accessible: true },
  ],
  [
    { accessibilityLabel: '', accessibilityHint: 'OPENS A PAGE' },
    { ...shown, accessibilityLabel: '', accessibilityHint: 'Opens a page' },
  ],
])('%j gives %j', (props, expected) => {
  // Strict equality also fails on a key that is present but undefined, so props that weren't
  // passed have to be left out. An empty label was passed, so it stays.
  expect(extendsBaseProps(props)).toStrictEqual(expected);
});

test('the screen reader finds a component by role and spoken name, unless it is hidden', () => {
  render(
    <>
      <RivuzeBaseComponent accessibilityRole="button" accessibilityLabel="SEE ALL" />
      <RivuzeBaseComponent accessible={false}>
        <RivuzeBaseComponent accessibilityRole="button" accessibilityLabel="Hidden" />
      </RivuzeBaseComponent>
    </>,
  );

  // The role query skips everything under `aria-hidden`, so a single match proves that the second
  // button is hidden.
  expect(screen.getAllByRole('button')).toEqual([screen.getByLabelText('See all')]);
});

// An undefined `touchable` means that the prop is left out and the view keeps its default. `onIOS`
// is what the iOS variant returns, which stays true on Android.
test.each([
  { uiAutomation: undefined, platform: 'ios', touchable: undefined, onIOS: true },
  { uiAutomation: 'true', platform: 'android', touchable: false, onIOS: true },
  { uiAutomation: 'true', platform: 'ios', touchable: false, onIOS: false },
] as const)('only a build for robots takes groups apart: %j', (build) => {
  simulatedPhone.buildConfiguration.set('uiAutomation', build.uiAutomation);
  simulatedPhone.platform.set(build.platform);

  expect(disableAccessibilityForTesting().accessible).toBe(build.touchable);
  expect(disableAccessibleForiOSTesting().accessible).toBe(build.onIOS);
});
