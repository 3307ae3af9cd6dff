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

/** Shows `fallback` in the place of the nearest components below whose code is still loading. */
export function WhileLoading({ fallback, children }: PropsWithChildren<{ fallback: ReactNode }>) {
  return <FallbackContext value={fallback}>{children}</FallbackContext>;
}

type Loading<Props> =
  | { status: 'pending' }
  | { status: 'loaded'; Component: ComponentType<Props> }
  | { status: 'failed'; error: unknown };

const loaders = new WeakMap<object, () => Promise<unknown>>();

/**
 * Loads the code of a component that `loadWhenShown` has made and that will soon be drawn: it is then
 * there at once, without a fallback. A failure is left to the draw. Any other component has its code.
 */
export async function loadAhead(component: object): Promise<void> {
  await loaders.get(component)?.();
}

/**
 * A component whose code is loaded when it is first drawn. React's own `lazy` isn't used, as it
 * holds every first opening back for 300 ms.
 *
 * A load that fails is thrown to the nearest error boundary. The failure isn't kept: mounting the
 * component anew loads again.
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
    // Read only now: else each new fallback would draw the whole loaded page again.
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
