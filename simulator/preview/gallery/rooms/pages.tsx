/*
 * Lists buttons that each open one example page, first the scaffolds and then whole pages. The
 * pages come from one module, and OpenPage gets each as a component, not as a rendered element, so
 * nothing of a page is created here. A pretended sync is set up for as long as this room is
 * mounted.
 */
import { useEffect } from 'react';

import * as pages from '../pages/examplePages';
import { OpenPage } from '../pages/OpenPage';
import { pretendToSync } from '../pages/pretendToSync';
import { Section } from '../parts';

export default function PagesGallery() {
  // The empty list runs this once per mount, not on each render. React takes a function returned
  // by pretendToSync as the clean-up for leaving the room.
  useEffect(pretendToSync, []);

  return (
    <>
      <Section
        title="Scaffolds"
        note="A pull on the first asks for a sync, which fails. On the list it checks the network."
      >
        <OpenPage title="Scrolling header" page={pages.ScrollingPage} />
        <OpenPage title="Static header" page={pages.StaticPage} />
        <OpenPage title="Overlapped header" page={pages.OverlapPage} />
        <OpenPage title="1,000 rows" page={pages.ListPage} />
        <OpenPage title="No scrolling" page={pages.FixedPage} />
        <OpenPage title="Set-up" page={pages.SetUpPage} />
        <OpenPage title="Live" page={pages.LivePage} />
      </Section>
      <Section title="Whole pages" note="The removing page has no way out but the Escape key.">
        <OpenPage title="First visit" page={pages.FirstVisitPage} />
        <OpenPage title="Empty list" page={pages.EmptyListPage} />
        <OpenPage title="Failure" page={pages.FailedPage} />
        <OpenPage title="Last resort" page={pages.BasicErrorPage} />
        <OpenPage title="Web page" page={pages.HelpPage} />
        <OpenPage title="Refused address" page={pages.RefusedPage} />
        <OpenPage title="Removing" page={pages.RemovingPage} />
      </Section>
    </>
  );
}
