import { act, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

interface Drawn {
  onLoad: (event: { nativeEvent: { source: { width: number; height: number } } }) => void;
}
const Image = vi.hoisted(() => vi.fn<(props: Drawn) => null>(() => null));
vi.mock('react-native', async (load) => ({ ...(await load<object>()), Image }));

// The full file name imports the phone's version. Otherwise tests use the browser's.
import { NativePicture } from './NativePicture.tsx';

test('a picture that an iPhone loads anew for another size is reported once', () => {
  const [onLoad, onSize] = [vi.fn(), vi.fn()];
  const draw = (uri: string) => <NativePicture uri={uri} onLoad={onLoad} onSize={onSize} />;
  const load = (width: number) =>
    act(() =>
      Image.mock.lastCall?.[0].onLoad({ nativeEvent: { source: { width, height: width * 2 } } }),
    );

  const { rerender } = render(draw('file:///front'));
  load(300);
  load(301);
  rerender(draw('file:///back'));
  load(302);
  expect(onLoad).toHaveBeenCalledTimes(2);
  expect(onSize.mock.calls).toEqual([[{ width: 300, height: 600 }], [{ width: 302, height: 604 }]]);
});
