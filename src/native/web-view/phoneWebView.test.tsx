/*
 * Checks which props the phone's view hands to the native web view, which is replaced by a mock
 * that draws nothing. Each test renders the view and then reads the props of the mock's last call.
 */
import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

interface Drawn {
  onShouldStartLoadWithRequest: (request: { url: string; isTopFrame?: boolean }) => boolean;
}
/**
 * Vitest moves `vi.mock` above the imports, so the mock that its factory returns has to be hoisted
 * too.
 */
const WebView = vi.hoisted(() => vi.fn<(props: Drawn) => null>(() => null));
vi.mock('react-native-webview', () => ({ WebView }));

// The full file name imports the phone's version. Otherwise tests use the browser's.
import { NativeWebView } from './NativeWebView.tsx';

// Only an explicit `isTopFrame: false` gets past `mayLoad`. If the field is missing, the request
// counts as one for the whole page and is refused.
test.each([
  ["an iPhone's page", { isTopFrame: true }, false],
  ["a frame within an iPhone's page", { isTopFrame: false }, true],
  ["Android's page, which doesn't say what it is", {}, false],
])('%s may load any address (%j): %s', (_, frame, mayLoad) => {
  const uri = 'https://pages.simulated.test/';
  render(<NativeWebView source={{ uri }} mayLoad={(url) => url === uri} />);
  const request = { url: 'https://elsewhere.simulated.test/', ...frame };
  expect(WebView.mock.lastCall?.[0].onShouldStartLoadWithRequest(request)).toBe(mayLoad);
});

test("web pages keep to the web views' own cookies, as a sign-out deletes no copies", () => {
  render(<NativeWebView source={{ uri: 'https://pages.simulated.test/' }} />);
  expect(WebView.mock.lastCall?.[0]).not.toHaveProperty('sharedCookiesEnabled');
});
