import { FlashList } from '@shopify/flash-list';
import { render, screen } from '@testing-library/react';
import { Dimensions, Text, View, type LayoutChangeEvent } from 'react-native';
import { expect, test } from 'vitest';

test("the window has a phone's size, and a view learns that it is as wide", async () => {
  const event = await new Promise<LayoutChangeEvent>((resolve) => {
    render(<View onLayout={resolve} />);
  });

  expect(Dimensions.get('window')).toMatchObject({ width: 390, height: 844 });
  expect(event.nativeEvent.layout.width).toBe(390);
});

test('a long list draws a screenful of rows', async () => {
  const rows = Array.from({ length: 500 }, (_, index) => `Row ${index}`);

  render(<FlashList data={rows} renderItem={({ item }) => <Text>{item}</Text>} />);

  await screen.findByText('Row 15');
  expect(screen.queryByText('Row 499')).toBeNull();
});
