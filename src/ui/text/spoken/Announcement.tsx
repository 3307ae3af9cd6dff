import { use, useEffect, useRef } from 'react';

import { PageFocusContext } from '#platform/analytics';

import { announce } from './announce';
import type { Liveness } from './liveness';

/** Says a text that appears or changes, once its page is in front. */
export function Announcement({ text, liveness }: { text: string; liveness: Liveness }) {
  const isPageInFront = use(PageFocusContext);
  const said = useRef(liveness === 'when changed' ? text : '');

  useEffect(() => {
    if (!isPageInFront || text === said.current) return undefined;
    return announce({
      text,
      interrupts: liveness === 'at once',
      onSaid: () => {
        said.current = text;
      },
    });
  }, [text, liveness, isPageInFront]);

  return null;
}
