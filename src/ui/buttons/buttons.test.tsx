import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import type { ReactElement } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';
import {
  RivuzeButtonStacked,
  RivuzeButtonTextStandard,
  RivuzeButtonTextTransparent,
  RivuzeFilterButton,
  RivuzeFooter,
  RivuzeSmallImageButton,
  RivuzeStandardButton,
  RivuzeTransparentButton,
} from '#ui/buttons';
import { IcoAdd } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColors } from '#ui/tokens';

interface Props {
  onPress: () => void;
  disabled?: boolean;
  debounceDuration?: number;
}

type Case = [string, (props: Props) => ReactElement];

const DEBOUNCING: Case[] = [
  ['standard', (props) => <RivuzeStandardButton {...props}>Go</RivuzeStandardButton>],
  ['transparent', (props) => <RivuzeTransparentButton {...props}>Go</RivuzeTransparentButton>],
  ['text', (props) => <RivuzeButtonTextStandard {...props} title="GO" />],
  ['transparent text', (props) => <RivuzeButtonTextTransparent {...props} title="Go" />],
  ['image', (props) => <RivuzeSmallImageButton {...props} accessibilityLabel="GO" />],
  [
    'stacked action',
    ({ onPress, ...props }) => (
      <RivuzeButtonStacked {...props} actionText="Go" actionOnPress={onPress} linkText="Stay" />
    ),
  ],
  [
    'stacked link',
    ({ onPress, ...props }) => (
      <RivuzeButtonStacked {...props} actionText="Stay" linkText="Go" linkOnPress={onPress} />
    ),
  ],
];
const ALL: Case[] = [
  ...DEBOUNCING,
  ['filter', (props) => <RivuzeFilterButton {...props} title="GO" />],
];

const user = userEvent.setup({ pointerEventsCheck: 0 });
const button = (name = 'Go') => screen.getByRole('button', { name });
const styleOf = (text: string) => getComputedStyle(screen.getByText(text));

test.each(ALL)('the %s button answers finger and keyboard, unless disabled', async (_, draw) => {
  const onPress = vi.fn();
  const { rerender } = render(draw({ onPress }));
  await user.click(button());
  await user.keyboard('{Enter}');
  expect(onPress.mock.calls).toEqual([[], []]);

  rerender(draw({ onPress, disabled: true }));
  await user.click(button());
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each(DEBOUNCING)(
  'the %s button takes one press of a burst, redrawn or not',
  async (_, draw) => {
    vi.useFakeTimers({ toFake: ['Date'] });
    onTestFinished(() => void vi.useRealTimers());
    const [first, second] = [vi.fn(), vi.fn()];

    const { rerender } = render(draw({ onPress: first, debounceDuration: 500 }));
    await user.click(button());
    rerender(draw({ onPress: second, debounceDuration: 500 }));
    await user.click(button());
    expect(second).not.toHaveBeenCalled();

    vi.setSystemTime(Date.now() + 501);
    await user.click(button());
    expect(first).toHaveBeenCalledOnce();
    expect(second).toHaveBeenCalledOnce();
  },
);

test('a transparent button stays so when pressed or disabled: its text tells', async () => {
  const { rerender } = render(<RivuzeButtonTextTransparent title="Go" />);
  const background = () => getComputedStyle(button()).backgroundColor;
  const [clear, restingText] = [background(), styleOf('Go').color];

  await user.tab();
  await user.keyboard('{Enter>}');
  const pressedText = styleOf('Go').color;
  expect(background()).toBe(clear);
  await user.keyboard('{/Enter}');

  rerender(<RivuzeButtonTextTransparent title="Go" disabled />);
  expect(background()).toBe(clear);
  expect(new Set([restingText, pressedText, styleOf('Go').color]).size).toBe(3);
});

test("a caller's lower height and its disabled style win", () => {
  render(
    <RivuzeButtonTextStandard
      title="Go"
      disabled
      buttonStyle={{ height: 30, backgroundColor: rivuzeColors.brand300 }}
      disabledButtonStyle={{ backgroundColor: 'rgb(1, 2, 3)' }}
    />,
  );

  const { height, minHeight, backgroundColor } = getComputedStyle(button());
  expect([height, minHeight]).toEqual(['30px', '0px']);
  expect(backgroundColor).toMatch(/\(1, ?2, ?3/);
});

test('an image button draws its image in place of its children, and needs no handler', async () => {
  render(
    <RivuzeSmallImageButton accessibilityLabel="Go" imageSource={IcoAdd}>
      <RivuzeText>Child</RivuzeText>
    </RivuzeSmallImageButton>,
  );

  await user.click(button());
  expect(button().querySelector('svg')).not.toBeNull();
  expect(screen.queryByText('Child')).toBeNull();
});

test('a filter button without a title shows a dash, and its caret only when wanted', () => {
  const { rerender } = render(<RivuzeFilterButton title="" />);
  expect(button('-').querySelector('svg')).not.toBeNull();

  rerender(<RivuzeFilterButton displayCaret={false} />);
  expect(button('-').querySelector('svg')).toBeNull();
});

test('buttons speak in sentence case unless told otherwise; links and footers are in capitals', async () => {
  const onPress = vi.fn();
  render(
    <>
      <RivuzeButtonStacked actionText="Pair" linkText="Later" />
      <RivuzeButtonTextTransparent title="Not now" />
      <RivuzeButtonTextStandard title="Delete everything" allCapsTitle />
      <RivuzeFooter title="See all" onPress={onPress} />
    </>,
  );

  const inCapitals = (text: string) => styleOf(text).textTransform === 'uppercase';
  expect(inCapitals('Pair')).toBe(false);
  expect(['Later', 'Not now', 'Delete everything', 'See all'].filter(inCapitals)).toHaveLength(4);

  await user.click(button('See all'));
  expect(onPress).toHaveBeenCalledOnce();
});

test('the lite look writes in sentence case', async () => {
  simulatedPhone.synchronousConfiguration.setLite(true);
  const lite = await launch(() => import('#ui/buttons'));
  render(
    <>
      <lite.RivuzeButtonStacked actionText="Pair" linkText="Maybe Later" />
      <lite.RivuzeFooter title="SEE ALL" />
      <lite.RivuzeButtonTextTransparent title="Not now" />
      <lite.RivuzeButtonTextStandard title="Delete everything" allCapsTitle />
    </>,
  );

  for (const text of ['Pair', 'Maybe Later', 'See all', 'Not now', 'Delete everything']) {
    expect(styleOf(text).textTransform).not.toBe('uppercase');
  }
});
