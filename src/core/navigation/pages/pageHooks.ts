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
 * What the page around this component was opened with, `{}` for nothing:
 *
 *     const { biometric } = usePageParams<'SleepBiometricDetailPage'>();
 *
 * A page that links or services open parses them, as those callers aren't held to the type.
 */
export function usePageParams<Name extends PageName>(): ReceivedParams<PageParams[Name]> {
  const params: unknown = useContext(PageParamsContext) ?? NO_PARAMS;
  // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- `navigate` has checked them.
  return params as ReceivedParams<PageParams[Name]>;
}

/** For what is also drawn outside any page. */
export function useOptionalPageHandle(): PageHandle | undefined {
  return useContext(PageHandleContext);
}

export function usePageHandle(): PageHandle {
  const handle = useOptionalPageHandle();
  if (!handle) throw new Error('There is no page around this component.');
  return handle;
}

/** Draws the component again when its page comes to the front or leaves it. */
export function useIsPageFocused(): boolean {
  return useContext(PageFocusContext);
}

/**
 * Whether the person has the page before them: it's in front, and so is the application. What films,
 * listens or turns the phone does so only then, and shows its result only then.
 */
export function useIsAttended(): boolean {
  const isInForeground = useAppState() !== 'background';
  return useIsPageFocused() && isInForeground;
}

/** Calls the latest `listener` at each such event of the page. Outside a page there are none. */
export function usePageEvent(event: PageEvent, listener: () => void): void {
  const handle = useOptionalPageHandle();
  const onEvent = useEffectEvent(listener);

  useEffect(() => handle?.addListener(event, () => onEvent()).remove, [handle, event]);
}
