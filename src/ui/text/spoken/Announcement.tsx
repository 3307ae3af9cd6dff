import { use, useEffect, useRef } from 'react';

import { PageFocusContext } from '#platform/analytics';
import { useIsCovered } from '#ui/base';

import { announce } from './announce';
import type { Liveness } from './liveness';

/** Says a text that appears or changes, once its page is in front, with no sheet over it. */
export function Announcement({ text, liveness }: { text: string; liveness: Liveness }) {
  const isCovered = useIsCovered();
  const isInFront = use(PageFocusContext) && !isCovered;
  const said = useRef(liveness === 'when changed' ? text : '');

  useEffect(() => {
    if (!isInFront || text === said.current) return undefined;
    return announce({
      text,
      interrupts: liveness === 'at once',
      onSaid: () => {
        said.current = text;
      },
    });
  }, [text, liveness, isInFront]);

  return null;
}
