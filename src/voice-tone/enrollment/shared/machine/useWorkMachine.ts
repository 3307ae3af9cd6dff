import { useEffect, useState } from 'react';

import { useIsAttended } from '#core/navigation';
import { subscribeToPersonChange } from '#platform/authentication';
import { useBehaviorSubject } from '#platform/utilities';

import { createMachine, type MachineParts } from './createMachine';

/** The events that a page sends to a machine that outlives it. */
export type WorkMoment =
  | 'attended'
  /** Another page covers this one, or the application is in the background. */
  | 'unattended'
  /** The page was closed. */
  | 'closed'
  | 'personChanged';

/** Runs a machine that outlives its page. `isCovered` tells whether a sheet covers the page. */
export function useWorkMachine<
  State extends { phase: string },
  Event extends string,
  Effect extends string,
>(createParts: () => MachineParts<State, Event | WorkMoment, Effect>, isCovered: boolean) {
  const [{ states, send }] = useState(() => createMachine(createParts()));
  const [state] = useBehaviorSubject(states);
  const isAttended = useIsAttended() && !isCovered;

  useEffect(() => send(isAttended ? 'attended' : 'unattended'), [isAttended, send]);
  useEffect(() => {
    const stopListening = subscribeToPersonChange(() => send('personChanged'));
    return () => {
      stopListening();
      send('unattended');
      send('closed');
    };
  }, [send]);

  return { state, send };
}
