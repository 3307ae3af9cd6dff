import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { createEventLogger } from '#platform/analytics';
import { RivuzeSpinnerLoading } from '#ui/loading';

interface BivoLoadingWrapperProps {
  isLoading: boolean;
  /** The page's name for analytics. */
  pageName: string;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Loads that follow each other this closely look like one. */
const LINGER_MS = 500;

const logEvent = createEventLogger();

function logComponentEventForPage(name: string, pageName: string) {
  void logEvent(name, { pageName });
}

/** Shows a spinner in place of its content while that loads, and a little longer. */
export function BivoLoadingWrapper(props: BivoLoadingWrapperProps) {
  const { isLoading, pageName, containerStyle, children } = props;
  const [showsLoading, setShowsLoading] = useState(false);
  if (isLoading && !showsLoading) setShowsLoading(true);

  const log = useEffectEvent((name: string) => logComponentEventForPage(name, pageName));

  useEffect(() => {
    if (showsLoading) log('bivo_wrapper_loading_started');
  }, [showsLoading]);

  useEffect(() => {
    if (isLoading) return undefined;

    const timer = setTimeout(() => {
      setShowsLoading(false);
      log('bivo_wrapper_loading_complete');
    }, LINGER_MS);
    return () => clearTimeout(timer);
  }, [isLoading]);

  return (
    <RivuzeSpinnerLoading visible loading={showsLoading} containerStyle={containerStyle}>
      {children}
    </RivuzeSpinnerLoading>
  );
}
