/*
 * Checks sizes through what depends on them: the window's dimensions, a view's `onLayout`, and two
 * kinds of list that choose by size which rows to draw.
 */
import { FlashList } from '@shopify/flash-list';
import { act, render, screen } from '@testing-library/react';
import { Dimensions, FlatList, Text, View, type LayoutChangeEvent } from 'react-native';
import { expect, test } from 'vitest';

import { sleep } from '#platform/utilities';

test("the window has a phone's size, and a view learns that it is as wide", async () => {
  const event = await new Promise<LayoutChangeEvent>((resolve) => {
    render(<View onLayout={resolve} />);
  });

  expect(Dimensions.get('window')).toMatchObject({ width: 390, height: 844 });
  expect(event.nativeEvent.layout.width).toBe(390);
});

const rows = Array.from({ length: 500 }, (_, index) => `Row ${index}`);

test('a long list draws a screenful of rows', async () => {
  render(<FlashList data={rows} renderItem={({ item }) => <Text>{item}</Text>} />);

  // At 48 pixels for each placed row, a height of 844 has room for between 17 and 18 rows, so row
  // 15 belongs to the first screenful.
  await screen.findByText('Row 15');
  expect(screen.queryByText('Row 499')).toBeNull();
});

test('a list that opens in its middle stays there', async () => {
  render(
    <FlatList
      data={rows}
      renderItem={({ item }) => <Text>{item}</Text>}
      getItemLayout={(_, index) => ({ index, length: 50, offset: 50 * index })}
      initialScrollIndex={250}
      windowSize={3}
    />,
  );

  // The list now measures its rows again.
  await act(() => sleep(100));
  // Row 250 begins at 50 × 250 = 12,500 pixels. The content counts as that high only because
  // `sizeOf` adds up the spacers.
  screen.getByText('Row 250');
});
