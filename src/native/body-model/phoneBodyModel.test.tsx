import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

type Handler = (event: { nativeEvent: { pageX: number; pageY: number } }) => boolean;
type Handlers = Record<'onStartShouldSetResponder' | 'onMoveShouldSetResponder', Handler>;
const WebView = vi.hoisted(() => vi.fn<(props: Handlers) => null>(() => null));
vi.mock('react-native-webview', () => ({ WebView }));
vi.mock('./useModelPage', () => ({ useModelPage: () => ({ page: '<canvas>', hear() {} }) }));

// The full file name imports the phone's version. Otherwise tests use the browser's.
import { NativeBodyModel } from './NativeBodyModel.tsx';

test.each([
  ['turns the body, though it strays a little', 40, 12, true],
  ['scrolls the page, though it strays a little', 12, 40, false],
  ['has only touched the body', 2, 0, false],
])('a finger that %s', (_, aside, down, isKept) => {
  render(<NativeBodyModel vertices="" triangles="" />);
  const handlers = WebView.mock.lastCall?.[0];
  const at = (pageX: number, pageY: number) => ({ nativeEvent: { pageX, pageY } });

  expect(handlers?.onStartShouldSetResponder(at(100, 100))).toBe(false);
  expect(handlers?.onMoveShouldSetResponder(at(100 - aside, 100 + down))).toBe(isKept);
});
