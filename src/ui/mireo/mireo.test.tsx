/*
 * Tests the kit through its public exports and, for theme resolution, through `resolveTheme`
 * directly. The first tests check how levels, modes and states merge into props, and the later
 * ones render components and look at the resulting DOM. Hidden parts are checked by their absence
 * from the DOM, and the parts of a page are found by test IDs built from the page's own.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { use } from 'react';
import { expect, test, vi } from 'vitest';

import {
  colors,
  MireoButton,
  MireoColorModeWrapper,
  MireoComponent,
  MireoPageLayout,
  MireoSelectableButton,
  MireoSelectableButtonGroup,
  MireoText,
  theme,
} from '.';
import { MireoProvider } from './theme/MireoProvider';
import { MireoThemeContext } from './theme/MireoThemeProvider';
import { resolveTheme, type ComponentTheme } from './theme/resolveTheme';

/**
 * `getByRole` throws unless exactly one button has this name, so a press also checks that the
 * button is there.
 */
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

// The key `c` is set on three levels to show the order: the variant overrides the default, and the
// size overrides the variant. The key `d` exists only in the dark part of the size, yet it joins
// the same record.
test('records merge key by key in the order of the levels, and lists are replaced', () => {
  const sample: ComponentTheme<{ box?: Record<string, string>; list?: number[] }> = {
    default: { box: { a: 'default', b: 'default', c: 'default' }, list: [1, 2] },
    variants: { loud: { box: { b: 'variant', c: 'variant' }, __isPressed: { list: [3] } } },
    sizes: { lg: { box: { c: 'size' }, __dark: { box: { d: 'dark' } } } },
  };
  // The theme object is shared by all who resolve it, so merging must not write into it. The text
  // taken here is compared again at the end.
  const before = JSON.stringify(sample);

  expect(
    resolveTheme(sample, { variant: 'loud', size: 'lg' }, 'dark', { isPressed: true }),
  ).toEqual({
    box: { a: 'default', b: 'variant', c: 'size', d: 'dark' },
    list: [3],
  });
  // A variant that the theme doesn't list adds nothing, so the defaults remain.
  expect(resolveTheme(sample, { variant: 'unknown' }, 'light', {})).toEqual(sample.default);
  expect(JSON.stringify(sample)).toBe(before);
});

// Selection swaps the title's ink, and dark mode swaps it back: light and unselected gives
// "inverted", as does dark and selected.
test.each([
  ['light', false, 'inverted'],
  ['light', true, 'primary'],
  ['dark', false, 'primary'],
  ['dark', true, 'inverted'],
] as const)('in %s mode, selected %s, a tile is titled in %s', (mode, isFocused, variant) => {
  const { _title } = resolveTheme(theme.components.MireoSelectableButton, {}, mode, { isFocused });
  expect(_title).toEqual({ variant, textAlign: 'center', size: 'title_4_emphasized' });
});

// The provider starts in dark mode and the wrapper names none, so white text shows that the outer
// mode came through.
test('a wrapper without a mode keeps the one around it, and a new theme reaches the text', () => {
  function Restyle() {
    const { setTheme } = use(MireoThemeContext);
    // The other components are spread in first, because the button in this test still needs its
    // own theme after the change.
    const components = { ...theme.components, MireoText: { default: { style: { fontSize: 99 } } } };
    return <MireoButton onPress={() => setTheme({ components })}>Restyle</MireoButton>;
  }
  render(
    <MireoProvider initialColorMode="dark">
      <MireoColorModeWrapper>
        <MireoText>Words</MireoText>
        <Restyle />
      </MireoColorModeWrapper>
    </MireoProvider>,
  );

  // This pins the color that the next line looks for. The DOM gives it back as red, green and blue
  // numbers, not in hex.
  expect(colors.dark.text.primary).toBe('#FFFFFF');
  expect(screen.getByText('Words').style.color).toMatch(/255, 255, 255/);
  press('Restyle');
  expect(screen.getByText('Words').style.fontSize).toBe('99px');
});

test('a disabled button takes no press, and nothing is left of what is hidden', () => {
  const onPress = vi.fn();
  render(
    <>
      <MireoButton isDisabled icon="Bike" inverseIcon onPress={onPress} testID="go">
        Go
      </MireoButton>
      <MireoButton hide>Hidden</MireoButton>
      <MireoSelectableButton hide title="Hidden" onPress={onPress} />
      <MireoText hide>Hidden</MireoText>
      <MireoComponent hide>
        <MireoText>Hidden</MireoText>
      </MireoComponent>
    </>,
  );

  // This query fails if there are several buttons, so it also shows that the two hidden ones left
  // none behind.
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).not.toHaveBeenCalled();
  // `inverseIcon` moves the icon behind the label, so it has to be the last child.
  expect(screen.getByTestId('go').lastElementChild).toBe(screen.getByTestId('go_rightIcon'));
  expect(screen.queryByText('Hidden')).toBeNull();
});

// The group starts with "a", and "b" is pressed twice. The first press reports "b". The second
// reports undefined if the group is deselectable, and otherwise nothing, since the selection stays
// the same.
test.each([
  [false, [['b']]],
  [true, [['b'], [undefined]]],
])('a group, deselectable %s, reports changes alone', (deselectable, calls) => {
  const onSelectionChange = vi.fn();
  const buttons = [
    { buttonId: 'a', title: 'Walk' },
    { buttonId: 'b', title: 'Ride', subTitle: 'By bike' },
  ];
  render(
    <MireoSelectableButtonGroup
      {...{ buttons, deselectable, onSelectionChange }}
      initialSelectedButtonId="a"
    />,
  );

  // A button's accessible name joins its title and subtitle with a full stop.
  press('Ride. By bike');
  press('Ride. By bike');
  expect(onSelectionChange.mock.calls).toEqual(calls);
});

test('the interstitial page shows the spinner or the success, never both', () => {
  // Lists which of the two parts are in the DOM, so that one comparison checks both presence and
  // absence.
  const shown = () => ['spinner', 'success'].filter((part) => screen.queryByTestId(`page_${part}`));
  const { rerender } = render(<MireoPageLayout variant="processing" title="Wait" testID="page" />);
  expect(shown()).toEqual(['spinner']);
  rerender(<MireoPageLayout variant="success" title="Done" testID="page" />);
  expect(shown()).toEqual(['success']);
});

// Two pages make four slides in the loop: a copy of Two, One, Two and a copy of One. The label
// query finds the dots on all four, hence 2, 1, 2, 1, while the role query skips what is
// `aria-hidden` and finds two headings.
test('primer pages have dots from two on, and the copies of the loop are not read out', () => {
  const pages = ['One', 'Two'].map((title) => ({ title, image: '', backgroundColor: 'white' }));
  const { rerender } = render(<MireoPageLayout variant="primer" pages={pages.slice(0, 1)} />);
  expect(screen.queryByTestId('page_0_pagination')).toBeNull();

  rerender(<MireoPageLayout variant="primer" pages={pages} />);
  expect(screen.getAllByLabelText(/^Page/).map((dots) => dots.getAttribute('aria-label'))).toEqual(
    [2, 1, 2, 1].map((page) => `Page ${page} of 2`),
  );
  expect(screen.getAllByRole('heading').map(({ textContent }) => textContent)).toEqual([
    'One',
    'Two',
  ]);
});
