import type { ReactNode } from 'react';
import * as v from 'valibot';

import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** For most pages. Callers may give null for what they don't mean. */
export const ContentParams = v.object({
  contentId: v.pipe(v.string(), v.nonEmpty()),
  contentVersion: v.nullish(v.string(), () => undefined),
});

interface ContentPageProps<Params> {
  title: string;
  /** Links open these pages, too, and aren't held to their types. */
  schema: v.GenericSchema<unknown, Params>;
  /** As the page got them. */
  params: unknown;
  shouldRenderSyncSpinner?: boolean;
  children: (params: Params) => ReactNode;
}

/** The frame of a page about one content of the catalog. */
export function ContentPage<Params>(props: ContentPageProps<Params>) {
  const { schema, params, children, ...page } = props;
  const { success, output } = v.safeParse(schema, params);

  return (
    <RivuzeNavigationScrollingChildPage
      // A link may give the open page another content, which begins at its top.
      key={success ? JSON.stringify(output) : ''}
      {...page}
    >
      {success ? children(output) : <RivuzeFullPageErrorMessage networkErrorType="GenericError" />}
    </RivuzeNavigationScrollingChildPage>
  );
}
