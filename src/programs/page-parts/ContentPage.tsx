import { Fragment, type ReactNode } from 'react';
import * as v from 'valibot';

import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

/** Links open these pages too, and give null for what they don't mean. */
const Params = v.object({
  contentId: v.pipe(v.string(), v.nonEmpty()),
  contentVersion: v.nullish(v.string()),
});

interface ContentPageProps {
  title: string;
  /** As the page got them. */
  params: unknown;
  children: (content: { contentId: string; contentVersion?: string }) => ReactNode;
}

/** The frame of a page about one content of the catalog. */
export function ContentPage({ title, params, children }: ContentPageProps) {
  const { success, output } = v.safeParse(Params, params);

  return (
    <RivuzeNavigationScrollingChildPage title={title}>
      {success ? (
        // A link may give the open page another content.
        <Fragment key={output.contentId}>
          {children({ ...output, contentVersion: output.contentVersion ?? undefined })}
        </Fragment>
      ) : (
        <RivuzeFullPageErrorMessage />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}
