import { useEffect, useState } from 'react';

import { usePageEvent } from '#core/navigation';
import { onAppStateChange } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';
import { useBehaviorSubject } from '#platform/utilities';

import { createMachine, type MachineParts } from './createMachine';

/** The events that every page sends to its machine. */
export type PageMoment =
  /** The page is in front. */
  | 'shown'
  /** Another page covers this one, it was closed, or the person has changed. */
  | 'covered'
  /** The application is no longer in front. */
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
