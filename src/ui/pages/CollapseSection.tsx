/*
 * Shows a pressable header that opens and closes the content below it. One state value drives the
 * suffix, the accessibility state and the container, so these can't disagree.
 */
import { useState, type PropsWithChildren } from 'react';
import { Pressable } from 'react-native';

import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeCollapseContainer } from '#ui/layout';

/** A section for a developer's long lists. At first it's closed. */
export function CollapseSection({ name, children }: PropsWithChildren<{ name: string }>) {
  // The state lives in the section itself, so one that was unmounted comes back closed.
  const [isCollapsed, setIsCollapsed] = useState(true);

  return (
    <>
      <Pressable
        testID="header-touch"
        role="button"
        aria-label={name}
        aria-expanded={!isCollapsed}
        onPress={() => setIsCollapsed(!isCollapsed)}
      >
        <RivuzeSectionHeaderEmphasized title={name} titleSuffix={isCollapsed ? '[+]' : '[-]'} />
      </Pressable>
      <RivuzeCollapseContainer isCollapsed={isCollapsed} isExpandable>
        {children}
      </RivuzeCollapseContainer>
    </>
  );
}
