import { act, render } from '@testing-library/react';
import type { ComponentType, PropsWithChildren } from 'react';
import { vi } from 'vitest';

import type { PageTable, StoreDescriptor } from '#core/manifest';
import type { PageStackProps } from '#simulator/pages';

interface RenderPagesOptions extends Pick<PageStackProps, 'beneath' | 'otherPages'> {
  /** The new store's slices in addition to the common one: `{ ulvetDomain: ulvetManifest }`. */
  slices?: Record<string, { store?: StoreDescriptor }>;
  /** Whether to keep the present store, for tests that have created and filled it themselves. */
  keepsStore?: boolean;
  /** Contexts that the pages expect, such as a manifest's `contextProviders`; outermost first. */
  providers?: readonly ComponentType<PropsWithChildren>[];
}

/**
 * Draws a page in a real stack, on a real store, and resolves when its code has loaded.
 *
 *     const { pageInFront } = await renderPages(sleepManifest.pages, 'SleepLandingPage');
 */
export async function renderPages(
  pages: PageTable,
  firstPage: string,
  params?: object,
  { slices, keepsStore = false, providers = [], ...stack }: RenderPagesOptions = {},
) {
  // These imports aren't at the top, because most tests that import this room need nothing of the
  // application.
  const [{ PageStack }, store] = await Promise.all([
    import('#simulator/pages'),
    import('#core/store'),
  ]);
  if (!keepsStore) {
    store.initializeStatumFromManifests({ common: store.commonManifestStore, ...slices });
    store.dispatch(store.commonInit());
  }

  let routes: readonly { name: string; params?: object }[] = [];
  const view = render(
    [store.RivuzeStoreProvider, ...providers].reduceRight(
      (children, Provider) => <Provider>{children}</Provider>,
      <PageStack
        {...{ pages, firstPage, params, ...stack }}
        onChange={(state) => (routes = state.routes)}
      />,
    ),
  );
  await act(() => vi.dynamicImportSettled());

  return {
    ...view,
    /** The names of the pages in the stack, the lowest first. */
    pageNames: () => routes.map(({ name }) => name),
    pageInFront: () => ({ name: routes.at(-1)?.name, params: routes.at(-1)?.params }),
  };
}
