/*
 * Lists the design token sections on one scrolling page, each in a collapsible block labeled with
 * the section's name.
 */
import { CollapseSection, RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { sections } from './sections';

export function MireoLiteDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Design tokens">
      {sections.map(({ name, Component }) => (
        <CollapseSection key={name} name={name}>
          <Component />
        </CollapseSection>
      ))}
    </RivuzeNavigationScrollingChildPage>
  );
}
