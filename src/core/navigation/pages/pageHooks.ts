import { createContext, useContext, useEffect, useEffectEvent } from 'react';

import { PageFocusContext } from '#platform/analytics';
import { useAppState } from '#platform/utilities';

import type { PageEvent, PageHandle } from './PageHandle';
import type { PageName, PageParams } from './PageParams';

const NO_PARAMS = {};

export const PageHandleContext = createContext<PageHandle | undefined>(undefined);
export const PageParamsContext = createContext<object | undefined>(undefined);

type ReceivedParams<Params> = undefined extends Params ? Partial<NonNullable<Params>> : Params;

/**
 * The parameters with which the surrounding page was opened, or `{}` if there were none:
 *
 *     const { biometric } = usePageParams<'SleepBiometricDetailPage'>();
 *
 * Pages that links or services can open have to check them, as those callers don't follow the type.
 */
export function usePageParams<Name extends PageName>(): ReceivedParams<PageParams[Name]> {
  const params: unknown = useContext(PageParamsContext) ?? NO_PARAMS;
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- `navigate` has checked them.
  return params as ReceivedParams<PageParams[Name]>;
}

/** The surrounding page's handle, for components that are also drawn outside pages. */
export function useOptionalPageHandle(): PageHandle | undefined {
  return useContext(PageHandleContext);
}

export function usePageHandle(): PageHandle {
  const handle = useOptionalPageHandle();
  if (!handle) throw new Error('There is no page around this component.');
  return handle;
}

/** Whether the component's page is in front. It's redrawn when that changes. */
export function useIsPageFocused(): boolean {
  return useContext(PageFocusContext);
}

/**
 * Whether the person sees the page: it's in front, and so is the application. Pages that film,
 * listen or use the phone's motion only do so then, and only then show the result.
 */
export function useIsAttended(): boolean {
  const isInForeground = useAppState() !== 'background';
  return useIsPageFocused() && isInForeground;
}

/**
 * Calls the latest `listener` at each of these events of the page. Outside a page there are none.
 */
export function usePageEvent(event: PageEvent, listener: () => void): void {
  const handle = useOptionalPageHandle();
  const onEvent = useEffectEvent(listener);

  useEffect(() => handle?.addListener(event, () => onEvent()).remove, [handle, event]);
}
