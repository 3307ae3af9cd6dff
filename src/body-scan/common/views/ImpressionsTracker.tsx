import { useEffect, useEffectEvent, useRef } from 'react';
import { View, type ViewInstance, type ViewProps } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';

import { vbcLogEvent } from '../analytics';

const POLL_MS = 500;

interface ImpressionsTrackerProps extends ViewProps {
  /** The name that the impression is reported with. */
  componentName: string;
}

interface ImpressionsTrackerCoreProps extends ImpressionsTrackerProps {
  windowWidth: number;
  windowHeight: number;
}

/** Tracks impressions in a window of that size. */
function ImpressionsTrackerCore({
  componentName,
  windowWidth,
  windowHeight,
  ...viewProps
}: ImpressionsTrackerCoreProps) {
  const view = useRef<ViewInstance>(null);
  const poll = useRef<ReturnType<typeof setInterval>>(undefined);

  function stop() {
    clearInterval(poll.current);
    poll.current = undefined;
  }

  const look = useEffectEvent(() =>
    view.current?.measureInWindow((x, y, width, height) => {
      // Only the end of the content has to be visible, as it may be higher than the window.
      const isSeen = y + height <= windowHeight && x >= 0 && x + width <= windowWidth;
      if (!isSeen || poll.current === undefined) return;
      stop();
      void vbcLogEvent({
        name: 'page_impression',
        attributes: { name: componentName },
        metrics: {},
      });
    }),
  );

  // This runs after each update, as new content is a new impression.
  useEffect(() => {
    poll.current ??= setInterval(() => look(), POLL_MS);
  });
  useEffect(() => stop, []);

  return <View {...viewProps} ref={view} collapsable={false} />;
}

/** Reports an impression once all of its content has been on the screen. */
export function ImpressionsTracker(props: ImpressionsTrackerProps) {
  const { width, height } = useSafeWindowDimensions();
  return <ImpressionsTrackerCore {...props} windowWidth={width} windowHeight={height} />;
}
