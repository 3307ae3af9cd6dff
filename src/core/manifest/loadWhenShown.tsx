import {
  createContext,
  use,
  useEffect,
  useState,
  type ComponentType,
  type FunctionComponent,
  type PropsWithChildren,
  type ReactNode,
} from 'react';

const FallbackContext = createContext<ReactNode>(null);

/**
 * Shows `fallback` in place of components below whose code is still loading. The nearest one
 * counts.
 */
export function WhileLoading({ fallback, children }: PropsWithChildren<{ fallback: ReactNode }>) {
  return <FallbackContext value={fallback}>{children}</FallbackContext>;
}

type Loading<Props> =
  | { status: 'pending' }
  | { status: 'loaded'; Component: ComponentType<Props> }
  | { status: 'failed'; error: unknown };

const loaders = new WeakMap<object, () => Promise<unknown>>();

/**
 * Loads the code of a component that will soon be drawn, so that it shows at once. This is for
 * components from `loadWhenShown`, and does nothing for others. If it fails, drawing the component
 * reports that.
 */
export async function loadAhead(component: object): Promise<void> {
  await loaders.get(component)?.();
}

/**
 * Creates a component whose code is loaded when it's first drawn. This replaces React's own `lazy`,
 * which delays every first opening by 300 ms.
 *
 * If loading fails, the nearest error boundary gets the error. Mounting the component again tries
 * again.
 */
export function loadWhenShown<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
): FunctionComponent<Props> {
  let known: Loading<Props> = { status: 'pending' };

  async function loadComponent(): Promise<Loading<Props>> {
    if (known.status === 'loaded') return known;
    try {
      const { default: Component } = await load();
      known = { status: 'loaded', Component };
      return known;
    } catch (error) {
      return { status: 'failed', error };
    }
  }

  function LoadedWhenShown(props: Props) {
    const [loading, setLoading] = useState(known);

    useEffect(() => {
      if (loading.status === 'pending') void loadComponent().then(setLoading);
    }, [loading]);

    if (loading.status === 'failed') throw loading.error;
    // The context is only read while loading. Otherwise each new fallback would redraw the whole
    // loaded page.
    if (loading.status === 'pending') return use(FallbackContext);
    return (
      <WhileLoading fallback={null}>
        <loading.Component {...props} />
      </WhileLoading>
    );
  }

  loaders.set(LoadedWhenShown, loadComponent);
  return LoadedWhenShown;
}
