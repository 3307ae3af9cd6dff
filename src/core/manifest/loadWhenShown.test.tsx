import { render, screen } from '@testing-library/react';
import { Component, type PropsWithChildren } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';

import { loadWhenShown, WhileLoading } from '#core/manifest';

function Greeting({ name }: { name: string }) {
  return <Text>Hello {name}</Text>;
}

class Boundary extends Component<PropsWithChildren, { error?: Error }> {
  override state: { error?: Error } = {};

  static getDerivedStateFromError(error: Error) {
    return { error };
  }

  override render() {
    return this.state.error ? <Text>{this.state.error.message}</Text> : this.props.children;
  }
}

test('loads when first drawn, and is there at once from then on', async () => {
  const load = vi.fn(() => Promise.resolve({ default: Greeting }));
  const LazyGreeting = loadWhenShown(load);
  expect(load).not.toHaveBeenCalled();

  render(<LazyGreeting name="Maya" />);
  await screen.findByText('Hello Maya');
  render(<LazyGreeting name="Jonas" />);

  expect(screen.queryByText('Hello Jonas')).not.toBeNull();
  expect(load).toHaveBeenCalledOnce();
});

test('a fallback stands in for the component, but not for what that loads in turn', async () => {
  const NeverLoaded = loadWhenShown<object>(() => new Promise(() => {}));
  function Card() {
    return (
      <>
        <Text>Card</Text>
        <NeverLoaded />
      </>
    );
  }
  const LazyCard = loadWhenShown(() => Promise.resolve({ default: Card }));

  render(
    <WhileLoading fallback={<Text>Skeleton</Text>}>
      <LazyCard />
    </WhileLoading>,
  );

  expect(screen.queryByText('Skeleton')).not.toBeNull();
  await screen.findByText('Card');
  expect(screen.queryByText('Skeleton')).toBeNull();
});

test('what is loaded is not drawn again for a new fallback', async () => {
  const Page = vi.fn(() => <Text>Page</Text>);
  const LazyPage = loadWhenShown(() => Promise.resolve({ default: Page }));
  const page = <LazyPage />;
  const drawWith = (fallback: string) => (
    <WhileLoading fallback={<Text>{fallback}</Text>}>{page}</WhileLoading>
  );

  const { rerender } = render(drawWith('Skeleton'));
  await screen.findByText('Page');
  rerender(drawWith('Another'));

  expect(Page).toHaveBeenCalledOnce();
});

test('a failed load reaches the error boundary, and the next mount loads again', async () => {
  let isBroken = true;
  const LazyGreeting = loadWhenShown<{ name: string }>(() =>
    isBroken ? Promise.reject(new Error('No such file')) : Promise.resolve({ default: Greeting }),
  );
  const page = (
    <Boundary>
      <LazyGreeting name="Maya" />
    </Boundary>
  );

  const first = render(page, { onCaughtError: () => {} });
  await screen.findByText('No such file');
  first.unmount();
  isBroken = false;
  render(page);

  expect(await screen.findByText('Hello Maya')).toBeDefined();
});
