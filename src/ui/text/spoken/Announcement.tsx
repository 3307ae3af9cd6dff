import { use, useEffect, useEffectEvent, useRef } from 'react';

import { PageFocusContext } from '#platform/analytics';
import { useIsCovered } from '#ui/base';

import { announce } from './announce';
import type { Liveness } from './liveness';

interface AnnouncementProps {
  text: string;
  liveness: Liveness;
  onSaid?: () => void;
}

/** Announces a text that appears or changes, once its page is in front without a sheet. */
export function Announcement({ text, liveness, ...props }: AnnouncementProps) {
  const isCovered = useIsCovered();
  const isInFront = use(PageFocusContext) && !isCovered;
  const said = useRef(liveness === 'when changed' ? text : '');
  const reportSaid = useEffectEvent(() => props.onSaid?.());

  useEffect(() => {
    if (!isInFront || text === said.current) return undefined;
    return announce({
      text,
      interrupts: liveness === 'at once',
      onSaid: () => {
        said.current = text;
        reportSaid();
      },
    });
  }, [text, liveness, isInFront]);

  return null;
}
