import { useEffect, useState } from 'react';

import { usePageEvent } from '#core/navigation';
import { onAppStateChange } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';
import { useBehaviorSubject } from '#platform/utilities';

import { createMachine, type MachineParts } from './createMachine';

/** What every page tells its machine. */
export type PageMoment =
  /** It is in front. */
  | 'shown'
  /** Another page lies over it, it is gone, or somebody else is the person now. */
  | 'covered'
  /** The application isn't in front any more. */
  | 'appLeft';

/** Runs a machine for as long as its page is mounted. */
export function usePageMachine<
  State extends { phase: string },
  Event extends string,
  Effect extends string,
>(createParts: () => MachineParts<State, Event | PageMoment, Effect>) {
  const [{ states, send }] = useState(() => createMachine(createParts()));
  const [state] = useBehaviorSubject(states);

  usePageEvent('didFocus', () => send('shown'));
  usePageEvent('willBlur', () => send('covered'));
  useEffect(() => {
    const removers = [
      onAppStateChange((now) => {
        if (now !== 'active') send('appLeft');
      }),
      subscribeToPersonChange(() => send('covered')),
    ];
    return () => {
      for (const remove of removers) remove();
      send('covered');
    };
  }, [send]);

  return { state, send };
}
