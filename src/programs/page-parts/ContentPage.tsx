import type { ReactNode } from 'react';
import * as v from 'valibot';

import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** The parameters of most pages. Callers may use null for those that they don't need. */
export const ContentParams = v.object({
  contentId: v.pipe(v.string(), v.nonEmpty()),
  contentVersion: v.nullish(v.string(), () => undefined),
});

interface ContentPageProps<Params> {
  title: string;
  /** The schema for the parameters, as links open these pages too. */
  schema: v.GenericSchema<unknown, Params>;
  /** The parameters that the page was opened with. */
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
      // A link may open another content on the same page, which then begins at its top.
      key={success ? JSON.stringify(output) : ''}
      {...page}
    >
      {success ? children(output) : <RivuzeFullPageErrorMessage networkErrorType="GenericError" />}
    </RivuzeNavigationScrollingChildPage>
  );
}
