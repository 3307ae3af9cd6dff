import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { createRef } from 'react';
import { TextInput } from 'react-native';
import { expect, test, vi } from 'vitest';

import { RivuzeText, type RivuzeTextHandle } from '#ui/text';
import { fontsV2, rivuzeFontsV2 } from '#ui/tokens';

const styleOf = (text: string) => getComputedStyle(screen.getByText(text));

test('is base text unless it is told otherwise, or stands in another text', () => {
  render(
    <>
      <RivuzeText>Plain</RivuzeText>
      <RivuzeText style={{ fontSize: 40 }}>Huge</RivuzeText>
      <RivuzeText style={rivuzeFontsV2.h1}>
        Title <RivuzeText>within</RivuzeText>
      </RivuzeText>
    </>,
  );

  expect(styleOf('Plain')).toMatchObject({ fontSize: '15px', lineHeight: '22px' });
  expect(styleOf('Huge').fontFamily).toBe(fontsV2.orlen.regular);
  expect(styleOf('Huge').lineHeight).not.toBe('22px');
  expect(styleOf('within').fontSize).not.toBe('15px');
});

test('with onPress its own words are a link, for finger and keyboard', async () => {
  const onPress = vi.fn();
  render(
    <RivuzeText>
      Read our <RivuzeText onPress={onPress}>terms</RivuzeText>
      <RivuzeText onPress={onPress} disabled>
        later
      </RivuzeText>
    </RivuzeText>,
  );

  await userEvent.click(screen.getByText('Read our'));
  await userEvent.click(screen.getByText('later'));
  expect(onPress).not.toHaveBeenCalled();

  await userEvent.click(screen.getByRole('link', { name: 'terms' }));
  await userEvent.keyboard('{Enter}');
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('takes the focus when it is first shown, with other words, and when asked', async () => {
  const title = createRef<RivuzeTextHandle>();
  const page = (text: string) => (
    <>
      <RivuzeText ref={title} autoAccessibilityFocus>
        {text}
      </RivuzeText>
      <TextInput />
    </>
  );

  const { rerender } = render(page('Welcome'));
  expect(document.activeElement).toBe(screen.getByText('Welcome'));

  rerender(page('Your name'));
  expect(document.activeElement).toBe(screen.getByText('Your name'));

  await userEvent.click(screen.getByRole('textbox'));
  rerender(page('Your name'));
  expect(document.activeElement).toBe(screen.getByRole('textbox'));

  title.current?.focusAccessibilityText();
  expect(document.activeElement).toBe(screen.getByText('Your name'));
});
