/*
 * Renders nested elements and checks their computed display and visibility, then that the error of
 * a failed query includes the page. Visibility passes down to children, while display is each
 * element's own.
 */
import { render, screen } from '@testing-library/react';
import { StyleSheet, Text, View } from 'react-native';
import { expect, test } from 'vitest';

const styles = StyleSheet.create({
  gone: { display: 'none' },
  red: { color: 'red' },
});

const styleOf = (testId: string) => getComputedStyle(screen.getByTestId(testId));

test('what an element says of its display and visibility counts, and what it lies in', () => {
  render(
    <div style={{ visibility: 'hidden' }}>
      <View testID="flex" />
      <View testID="gone" style={styles.gone} />
      <View testID="back" style={[styles.gone, { display: 'flex' }]} />
      <div style={{ visibility: 'visible' }}>
        <Text testID="text" style={styles.red} />
      </div>
    </div>,
  );

  // Takes `hidden` from the outermost box, whereas "text" meets the nearer `visible` first.
  expect(styleOf('flex')).toMatchObject({ display: 'flex', visibility: 'hidden' });
  // `getPropertyValue` is a second way to ask, apart from reading the property itself.
  expect(styleOf('gone').getPropertyValue('display')).toBe('none');
  expect(styleOf('back').display).toBe('flex');
  expect(styleOf('text')).toMatchObject({
    display: 'inline',
    visibility: 'visible',
    color: 'rgba(255, 0, 0, 1.00)',
  });
});

test('an error for a missing element shows the page', () => {
  render(<Text>Here</Text>);

  // The class `[\s\S]` also matches line breaks, which `.` would not.
  expect(() => screen.getByText('Gone')).toThrow(/Gone[\s\S]*Here/);
});
