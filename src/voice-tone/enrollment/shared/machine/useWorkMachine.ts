import { useEffect, useState } from 'react';

import { useIsAttended } from '#core/navigation';
import { subscribeToPersonChange } from '#platform/authentication';
import { useBehaviorSubject } from '#platform/utilities';

import { createMachine, type MachineParts } from './createMachine';

/** What a page that holds work tells its machine, which outlives it. */
export type WorkMoment =
  | 'attended'
  /** Another page lies over it, or the application is in the background. */
  | 'unattended'
  /** It is gone. */
  | 'closed'
  | 'personChanged';

/** What lies over the page in a sheet, `isCovered` tells. */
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
