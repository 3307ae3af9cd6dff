import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';
import {
  RivuzeButtonStacked,
  RivuzeDefaultButton,
  RivuzeLinkButton,
  RivuzePrimaryButton,
  RivuzeSelectableButton,
} from '#ui/second-generation';

import type { RivuzeLinkButtonProps } from './RivuzeLinkButton';

interface Props {
  onPress?: () => void;
  disabled?: boolean;
  testID?: string;
  accessibilityLabel?: string;
}

const BUTTONS: [string, (props: Props) => ReactElement][] = [
  ['default', (props) => <RivuzeDefaultButton title="GO" {...props} />],
  ['link', (props) => <RivuzeLinkButton text="Go" {...props} />],
  ['selectable', (props) => <RivuzeSelectableButton title="Go" {...props} />],
];

const user = userEvent.setup({ pointerEventsCheck: 0 });
const button = (name = 'Go') => screen.getByRole('button', { name });
const styleOf = (text: string) => getComputedStyle(screen.getByText(text));
const Plus = () => <View testID="icon" />;

test.each(BUTTONS)('the %s button is one element to finger, keys and reader', async (_, draw) => {
  const onPress = vi.fn();
  const { rerender } = render(draw({ onPress, testID: 'go', accessibilityLabel: undefined }));
  expect(screen.getByTestId('go')).toBe(button());

  await user.tab();
  await user.keyboard('{Enter}');
  await user.click(button());
  expect(onPress.mock.calls).toEqual([[], []]);

  rerender(draw({ onPress, accessibilityLabel: 'Go home' }));
  await user.click(button('Go home'));
  rerender(draw({ onPress, testID: 'go', disabled: true }));
  await user.click(screen.getByTestId('go'));
  expect(onPress).toHaveBeenCalledTimes(3);
});

test('disabled, a default or link button is hidden from the reader, unless its caller objects', () => {
  render(
    <>
      <RivuzeButtonStacked
        buttonProps={{ title: 'Default', disabled: true }}
        linkProps={{ text: 'Link', disabled: true }}
      />
      <RivuzeDefaultButton title="Told" disabled accessible />
      <RivuzeSelectableButton title="Selectable" disabled />
    </>,
  );

  const heard = screen.getAllByRole('button').map((one) => one.textContent);
  expect(heard).toEqual(['Told', 'Selectable']);
});

test('while it loads a button shows a spinner alone, keeps its name and takes no press', async () => {
  const onPress = vi.fn();
  render(<RivuzePrimaryButton title="Go" icon={<Plus />} isLoading onPress={onPress} />);

  await user.click(button());
  expect(onPress).not.toHaveBeenCalled();
  expect(button().contains(screen.getByRole('progressbar'))).toBe(true);
  expect(screen.queryByText('Go')).toBeNull();
  expect(screen.queryByTestId('icon')).toBeNull();
});

test("a pressed button takes its caller's colours, and gives them back", async () => {
  render(
    <RivuzePrimaryButton
      title="Go"
      backgroundUnderlayColor="rgb(1, 2, 3)"
      textUnderlayColor="rgb(4, 5, 6)"
    />,
  );
  const colors = () => `${getComputedStyle(button()).backgroundColor} ${styleOf('Go').color}`;
  const resting = colors();

  await user.tab();
  await user.keyboard('{Enter>}');
  expect(colors()).toMatch(/\(1, ?2, ?3.*\(4, ?5, ?6/);
  await user.keyboard('{/Enter}');
  expect(colors()).toBe(resting);
});

test.each<[RivuzeLinkButtonProps, string[]]>([
  [{ type: 'primary', text: 'Go' }, ['Go']],
  [{ type: 'primary', text: 'Go', icon: Plus, caretRight: true }, ['icon', 'Go', 'caret']],
  [{ type: 'primary', text: '', icon: Plus }, ['icon']],
  [{ type: 'secondary', text: 'Go', icon: Plus }, ['Go', 'caret']],
])('a link with %o draws %j', (props, expected) => {
  render(<RivuzeLinkButton {...props} />);

  const parts = [...screen.getByRole('button').children].map((part) =>
    part.tagName === 'svg' ? 'caret' : (part.getAttribute('data-testid') ?? part.textContent),
  );
  expect(parts).toEqual(expected);
});

test('a link right below another control has all the room that a finger takes', () => {
  render(<RivuzeLinkButton isStacked text="Go" />);
  expect(getComputedStyle(button()).minHeight).toBe('48px');
});

test('a selected button says so, and its selected styles come last', () => {
  const draw = (selected: boolean) => (
    <RivuzeSelectableButton
      title="Go"
      selected={selected}
      buttonBackgroundStyle={{ width: 10 }}
      selectedButtonBackgroundStyle={{ width: 20 }}
    />
  );
  const widthWhen = (pressed: boolean) =>
    getComputedStyle(screen.getByRole('button', { pressed })).width;

  const { rerender } = render(draw(false));
  expect(widthWhen(false)).toBe('10px');
  rerender(draw(true));
  expect(widthWhen(true)).toBe('20px');
  expect(styleOf('Go').textTransform).toBe('uppercase');
});

test("the lite look has pills without a caller's background, and no capitals", async () => {
  simulatedPhone.synchronousConfiguration.setLite(true);
  const lite = await launch(() => import('#ui/second-generation'));
  render(
    <>
      <lite.RivuzePrimaryButton title="Go" buttonBackgroundStyle={{ borderRadius: 1 }} />
      <lite.RivuzeSelectableButton title="Noon" />
      <lite.RivuzeLinkButton text="See all" />
    </>,
  );

  expect(getComputedStyle(button()).borderTopLeftRadius).toBe('20px');
  expect(styleOf('Noon').textTransform).not.toBe('uppercase');
  expect(styleOf('See all').textTransform).not.toBe('uppercase');
});
