import { act, fireEvent, render, screen } from '@testing-library/react';
import { Pressable } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { PageFocusContext } from '#platform/analytics';
import { mediaAddresses } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { letAnimationsTakeTime } from '#simulator/testing';
import { SleepPicture } from '#ui/icons';
import {
  RivuzeAsset,
  RivuzeFixedSkeletonLoading,
  RivuzeLoadingSpinnerModal,
  RivuzeSkeletonLoading,
  RivuzeSpinnerLoading,
  SKELETON_LOADING_TEST_ID,
} from '#ui/loading';

beforeEach(() => {
  vi.useFakeTimers();
  letAnimationsTakeTime();
});

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const isWaiting = () => screen.queryByRole('progressbar', { name: 'Loading' }) !== null;
const bars = () => screen.queryAllByTestId(SKELETON_LOADING_TEST_ID);
const barOpacity = () => Number(bars()[0]?.style.opacity);

const content = <Pressable role="button" testID="content" />;
const contentOpacity = () => Number(screen.getByTestId('content').parentElement?.style.opacity);

test.each([
  ['over content', (loading: boolean) => <RivuzeSpinnerLoading loading={loading} />],
  ['in a modal', (loading: boolean) => <RivuzeLoadingSpinnerModal visible={loading} delay={350} />],
])('a spinner %s comes only for a slow load, each time anew', async (_, draw) => {
  const { rerender } = render(draw(true));

  for (const lasts of [300, 300, 400, 300]) {
    rerender(draw(true));
    await pass(lasts);
    expect(isWaiting()).toBe(lasts > 350);
    rerender(draw(false));
    expect(isWaiting()).toBe(false);
  }
});

test('a modal spinner without a delay is there at once, and only another page covers it', () => {
  const page = (isInFront: boolean) => (
    <PageFocusContext value={isInFront}>
      <RivuzeLoadingSpinnerModal visible />
    </PageFocusContext>
  );
  const { rerender } = render(page(true));
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(isWaiting()).toBe(true);

  rerender(page(false));
  expect(isWaiting()).toBe(false);
  rerender(page(true));
  expect(isWaiting()).toBe(true);
});

test.each([RivuzeSkeletonLoading, RivuzeSpinnerLoading])(
  '$name keeps its content out of reach, and then fades it in',
  async (Loading) => {
    const draw = (loading: boolean) => (
      <Loading loading={loading} visible={false}>
        {content}
      </Loading>
    );
    const { rerender } = render(draw(true));
    await pass(2000);
    expect([isWaiting(), contentOpacity(), screen.queryByRole('button')]).toEqual([false, 0, null]);

    rerender(draw(false));
    await pass(100);
    expect(contentOpacity()).toBeGreaterThan(0);
    rerender(draw(true));
    await pass(300);
    expect(contentOpacity()).toBe(0);

    rerender(draw(false));
    await pass(300);
    expect(contentOpacity()).toBe(1);
    screen.getByRole('button');
  },
);

test('bars wait before they appear, and then pulse without blinking out', async () => {
  render(<RivuzeSkeletonLoading loading />);
  await pass(790);
  expect(barOpacity()).toBe(0);
  await pass(1010);

  const later: number[] = [];
  for (let step = 0; step < 600; step += 1) {
    await pass(10);
    later.push(barOpacity());
  }
  expect(Math.min(...later)).toBeCloseTo(0.3, 1);
  expect(Math.max(...later.slice(-200))).toBeCloseTo(1, 1);
});

test.each([
  [{ lines: 0 }, ['390px']],
  [{ lines: 2, width: 0 }, ['0px', '0px']],
])('bars of %o', async (props, widths) => {
  render(<RivuzeSkeletonLoading loading {...props} />);
  await pass(10);
  expect(bars().map((bar) => bar.style.width)).toEqual(widths);
});

test('fixed bars stand in place of the children', () => {
  const draw = (loading: boolean) => (
    <RivuzeFixedSkeletonLoading loading={loading} showImmediately height={20}>
      {content}
    </RivuzeFixedSkeletonLoading>
  );
  const { rerender } = render(draw(true));
  expect([barOpacity(), screen.queryByTestId('content')]).toEqual([1, null]);

  rerender(draw(false));
  expect(bars()).toEqual([]);
  screen.getByTestId('content');
});

test('a picture that fails says so once, and the next one in its place loads', async () => {
  const onError = vi.fn();
  const draw = (name: string) => (
    <RivuzeAsset
      type="image"
      src={{ uri: mediaAddresses.picture(name) }}
      fullWidthRatio={2}
      showSpinner
      testID="picture"
      errorComponent={content}
      onError={onError}
    />
  );
  const { rerender } = render(draw('missing'));
  await pass(100);
  screen.getByTestId('content');

  rerender(draw('slow'));
  await pass(1000);
  expect(isWaiting()).toBe(true);
  await pass(3000);
  expect(isWaiting()).toBe(false);
  expect(screen.getByTestId('picture').querySelector('img')).not.toBeNull();
  expect(onError).toHaveBeenCalledOnce();
});

test('a picture that failed for lack of network loads once that is back', async () => {
  simulatedPhone.network.goOffline();
  render(<RivuzeAsset type="image" src={mediaAddresses.picture('band')} testID="picture" />);
  await pass(100);
  const queryPicture = () => screen.getByTestId('picture').querySelector('img');
  expect(queryPicture()).toBeNull();

  simulatedPhone.network.goOnline();
  await pass(500);
  expect(queryPicture()).not.toBeNull();
});

test('a drawing is drawn at its size, under its label', () => {
  render(<RivuzeAsset type="svg" src={SleepPicture} width={120} accessibilityLabel="Moon" />);
  const drawing = screen.getByRole('img', { name: 'Moon' }).querySelector('svg');
  expect(drawing?.getAttribute('height')).toBe('90');
});
