import { act, fireEvent, render, screen } from '@testing-library/react';
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { loadWhenShown } from '#core/manifest';
import { getPictureUrl } from '#nutrition/pictures';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages, resizeWindow } from '#simulator/testing';
import { RivuzeText } from '#ui/text';

import {
  BrowseRecipesLink,
  discoverRecipes,
  CheckmarkButton,
  generateTestId,
  getBrowsePageNavigateOptions,
  getButtonHitSlopRect,
  getButtonWidth,
  getCarouselCardFullModalWidth,
  getCarouselCardWidth,
  getImageHeightFromWidth,
  isImageSvg,
  NutritionBottomSheet,
  NutritionImage,
  SectionHeader,
} from './index';

test('measures follow the window', () => {
  resizeWindow({ width: 368 });
  // This is calculated from six columns of 40, five gaps of 16 and two margins of 24.
  expect(getCarouselCardWidth()).toBe(264);
  expect([288, 278]).toContain(getCarouselCardFullModalWidth());
  expect([1, 2, 3].map(getButtonWidth)).toEqual([320, 156, 304 / 3]);
  resizeWindow({ width: 390 });
  expect(getButtonWidth(1)).toBe(342);
});

test.each([
  [320, undefined, undefined, 180],
  [375, undefined, undefined, 210],
  [375, 750, 316, 157],
  [375, 375, 211, 211],
  [100, 1, 1, 100],
  [160, 0, 0, 90],
])('a picture %i wide of %s by %s is %i high', (width, ratioWidth, ratioHeight, height) => {
  expect(getImageHeightFromWidth(width, ratioWidth, ratioHeight)).toBe(height);
});

test('a small control reaches as far as a finger needs', () => {
  expect(getButtonHitSlopRect(24, 60)).toEqual({ top: 12, bottom: 12, left: 0, right: 0 });
});

test('the test id of a part begins with its own', () => {
  expect(generateTestId('eating-style-details', 'eating-style-macros')).toBe(
    'eating-style-macros-eating-style-details',
  );
});

test.each([
  ['2026-12-31', '2026-12-31'],
  [undefined, '2026-12-28'],
  ['', '2026-12-28'],
  ['Thursday', '2026-12-28'],
])('a card for the day "%s" plans %s', (preselectedDate, day) => {
  vi.setSystemTime(new Date(2026, 11, 28, 9));
  const options = getBrowsePageNavigateOptions({
    navigateOptions: { subtitle: 'Soups', preselectedDate },
  });
  expect(options).toMatchObject({ subtitle: 'Soups' });
  expect(options?.preselectedDate.toISODate()).toBe(day);
  expect(options?.preselectedDate).toBeInstanceOf(DateTime);
  expect(getBrowsePageNavigateOptions({})).toBeUndefined();
});

test('the link leads to recipes that fit, and each visit to the search begins anew', async () => {
  const filterParams = [{ type: 'EATING_STYLE', value: 'VEGAN' }];
  const logAnalytics = vi.fn();
  const Page = () => (
    <>
      <BrowseRecipesLink name="List" {...{ logAnalytics, filterParams }} />
      <button onClick={() => discoverRecipes(filterParams)}>Search</button>
    </>
  );
  const { pageInFront } = await renderPages(
    { Page: { screen: loadWhenShown(async () => ({ default: Page })) } },
    'Page',
    undefined,
    { otherPages: ['NutritionRecipesBrowsePage', 'MyLabsBrowsePageWrapper'] },
  );
  function press(name: string) {
    fireEvent.click(screen.getByText(name));
    const { params } = pageInFront();
    act(simulatedPhone.systemBack.press);
    return params;
  }

  expect(press('List')).toEqual({ preferenceFilters: filterParams });
  const visits = [press('Search'), press('Search')];
  expect(visits[0]).toEqual({
    recipeFilters: [...filterParams, { type: 'NutritionSessionToken', value: expect.any(String) }],
  });
  expect(visits[0]).not.toEqual(visits[1]);
  expect(logAnalytics).toHaveBeenCalledOnce();
});

test('a check box tells its state, and takes no presses while it is busy', () => {
  const onPress = vi.fn();
  const props = { height: 24, width: 24, onPress, testID: 'soup' };
  const { rerender } = render(<CheckmarkButton {...props} isSelected />);
  const box = screen.getByTestId('soup_checkmark_button');
  expect(screen.getByRole('checkbox', { checked: true })).toBe(box);
  fireEvent.click(box);

  rerender(<CheckmarkButton {...props} isSelected={false} isLoading />);
  screen.getByRole('progressbar');
  fireEvent.click(screen.getByRole('checkbox', { checked: false }));
  expect(onPress).toHaveBeenCalledOnce();
});

test('a section header tells whether its section is open', () => {
  const toggleIsExpanded = vi.fn();
  render(
    <SectionHeader
      title="Completed"
      titleSuffix="(3)"
      {...{ toggleIsExpanded }}
      isExpanded={false}
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Completed section', expanded: false }));
  expect(toggleIsExpanded).toHaveBeenCalledOnce();
  expect(screen.getByTestId('title-suffix').textContent).toBe('(3)');
});

test('a picture without an address is never asked for', async () => {
  const mediaHost = simulatedCloud.service('mediaHost');
  const address = getPictureUrl('bqdaazzjdp.svg');
  const { rerender } = render(<NutritionImage height={24} width={40} cardImageUrl="" />);
  expect(screen.queryByTestId('card-image')).toBeNull();

  rerender(<NutritionImage height={24} width={40} cardImageUrl={address} />);
  screen.getByTestId('card-image');
  await expect.poll(() => mediaHost.requests().map(({ url }) => url)).toEqual([address]);
  expect(['a.svg', 'a.SVG', 'a.png'].map(isImageSvg)).toEqual([true, false, false]);
});

test('the sheet closes by its cross', () => {
  const onCloseTouch = vi.fn();
  render(
    <NutritionBottomSheet
      visible
      onCloseTouch={onCloseTouch}
      footer={<RivuzeText>Choose</RivuzeText>}
    >
      <RivuzeText>Vegan</RivuzeText>
    </NutritionBottomSheet>,
  );
  screen.getByText('Vegan');
  screen.getByText('Choose');
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(onCloseTouch).toHaveBeenCalledOnce();
});
