import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';
import {
  RivuzeHeaderBackButton,
  RivuzeHeaderBarChild,
  RivuzeHeaderChild,
  RivuzeSectionHeaderCarousel,
  RivuzeSectionHeaderShaded,
} from '#ui/headers';

const button = <RivuzeHeaderBackButton />;

test.each([
  ['no button', {}, true],
  ['a left button', { headerLeft: button }, true],
  ['a right button', { headerRight: button }, false],
])('a bar with %s has room before its title: %#', (_, buttons, hasRoom) => {
  render(<RivuzeHeaderBarChild title="Sleep" {...buttons} />);
  const titleBox = screen.getByRole('heading').parentElement;

  expect(Boolean(titleBox?.previousElementSibling)).toBe(hasRoom);
  expect(titleBox?.nextElementSibling).not.toBeNull();
});

test.each([
  [{}, '60px'],
  [{ subHeader: null }, '60px'],
  [{ subHeader: '' }, '108px'],
  [{ subHeader: 'Today', headerHeight: 80 }, '80px'],
])('a header with %j is %s high', (props, height) => {
  render(<RivuzeHeaderChild testID="header" title="Sleep" {...props} />);
  expect(screen.getByTestId('header').style.height).toBe(height);
});

test('the screen reader hears the label of the title, and nothing of an empty sub-header', () => {
  render(<RivuzeHeaderChild title="REM" accessibilityLabelForTitle="Dream sleep" subHeader="" />);

  screen.getByRole('heading', { name: 'Dream sleep' });
  expect(screen.getAllByTestId('header-title')[1]?.getAttribute('aria-hidden')).toBe('true');
});

test('a carousel header has a suffix only when it is a text', () => {
  const { rerender } = render(<RivuzeSectionHeaderCarousel testID="moments" titleSuffix="0" />);
  expect(screen.getByTestId('moments-title-suffix').textContent).toBe('0');

  rerender(<RivuzeSectionHeaderCarousel testID="moments" titleSuffix="" />);
  expect(screen.getByTestId('moments').children).toHaveLength(1);
});

test('a shaded header keeps the choice, and reports each change once', () => {
  const onOptionChanged = vi.fn();
  render(
    <RivuzeSectionHeaderShaded
      title="Progress"
      options={['Five', 'All']}
      initialOptionIndex={1}
      onOptionChanged={onOptionChanged}
    />,
  );
  screen.getByRole('tab', { name: 'All', selected: true });

  fireEvent.click(screen.getByRole('tab', { name: 'Five' }));
  fireEvent.click(screen.getByRole('tab', { name: 'Five', selected: true }));
  expect(onOptionChanged.mock.calls).toEqual([[0]]);
});

test.each([
  { lite: false, upperCaseTitle: undefined, isInCapitals: true },
  { lite: false, upperCaseTitle: false, isInCapitals: false },
  { lite: true, upperCaseTitle: true, isInCapitals: false },
])('capitals in the title: %j', async ({ lite, upperCaseTitle, isInCapitals }) => {
  simulatedPhone.synchronousConfiguration.setLite(lite);
  const headers = await launch(() => import('#ui/headers'));
  render(<headers.RivuzeHeaderBarChild title="Sleep" upperCaseTitle={upperCaseTitle} />);

  expect(getComputedStyle(screen.getByText('Sleep')).textTransform === 'uppercase').toBe(
    isInCapitals,
  );
});
