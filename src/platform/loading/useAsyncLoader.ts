import { useCallback, useEffect, useState } from 'react';

import { usePersonChanges } from '#platform/authentication';
import {
  describeError,
  isKnownToBeOffline,
  Log,
  ONE_MINUTE_MS,
  onInternetReachable,
  toError,
} from '#platform/utilities';

type Failure = { status: 'error'; error: Error };
/** The time is that of the question, not of the answer. */
type Success<Value> = { status: 'success'; value: Value; updateTimeEpochSeconds: number };

type AsyncLoaderState<Value, Default> =
  | { status: 'loading'; value: Default; error?: undefined }
  | (Failure & { value: Default })
  | (Success<Value> & { error?: undefined });

interface Reloads {
  /** Shows that it loads, and the default until then. */
  reload: () => void;
  /** What was shown stays until the answer is there, and if it fails. */
  reloadWithoutSpinner: () => void;
}

/** A question, and what is shown until its answer is there. */
interface Round<Value> {
  load: () => Promise<Value>;
  /** For whom it's asked. */
  personChanges: number;
  question: object;
  /** It failed, or is still waiting for its end. */
  isOpen: boolean;
  outcome?: Failure | Success<Value>;
  /** Since the last answer. */
  failures: number;
}

function settle<Value>(round: Round<Value>, news: Failure | Success<Value>): Round<Value> {
  if (news.status === 'success') return { ...round, isOpen: false, outcome: news, failures: 0 };
  // What is shown was true a moment ago: better than an error in its place.
  const outcome = round.outcome?.status === 'success' ? round.outcome : news;
  return { ...round, outcome, failures: round.failures + 1 };
}

/** What is shown stays until the answer is there. */
const askAgain = <Value>(round: Round<Value>): Round<Value> => ({
  ...round,
  question: {},
  isOpen: true,
});

const askAnew = <Value>(round: Round<Value>): Round<Value> => ({
  ...askAgain(round),
  outcome: undefined,
  failures: 0,
});

function askOnReturn<Value>(round: Round<Value>): Round<Value> {
  if (!round.isOpen) return round;
  return round.outcome?.status === 'success' ? askAgain(round) : askAnew(round);
}

/** It may not have been the network. A service that stays away is asked less and less. */
function askEachWhile(failures: number, ask: () => void): () => void {
  const timer = setInterval(
    () => void isKnownToBeOffline().then((isOffline) => !isOffline && ask()),
    ONE_MINUTE_MS * 2 ** (failures - 1),
  );
  return () => clearInterval(timer);
}

/**
 * Loads as soon as the component is shown, and anew with another `load`: so keep that in a constant
 * or a `useCallback`. After a failure it loads again by itself, with the network or a while later.
 * Of several questions the newest counts, and what one person was told never shows for another.
 */
export function useAsyncLoader<Value>(
  load: () => Promise<Value>,
): AsyncLoaderState<Value, undefined> & Reloads;
export function useAsyncLoader<Value, Default>(
  load: () => Promise<Value>,
  defaultValue: Default,
): AsyncLoaderState<Value, Default> & Reloads;
export function useAsyncLoader<Value, Default>(
  load: () => Promise<Value>,
  defaultValue?: Default,
): AsyncLoaderState<Value, Default | undefined> & Reloads {
  const personChanges = usePersonChanges();
  const begin = (): Round<Value> => ({
    load,
    personChanges,
    question: {},
    isOpen: true,
    failures: 0,
  });
  const [last, setRound] = useState(begin);
  // At once: the answer to another question shows in no frame.
  const isSame = last.load === load && last.personChanges === personChanges;
  const round = isSame ? last : begin();
  if (round !== last) setRound(round);
  const { question, outcome, failures } = round;

  useEffect(() => {
    const updateTimeEpochSeconds = Math.floor(Date.now() / 1000);
    const tell = (news: Failure | Success<Value>) =>
      setRound((present) => (present.question === question ? settle(present, news) : present));

    load().then(
      (value) => tell({ status: 'success', value, updateTimeEpochSeconds }),
      (reason: unknown) => {
        Log.error('AsyncLoader', `Error loading data: ${describeError(reason)}`);
        tell({ status: 'error', error: toError(reason) });
      },
    );
  }, [load, question]);

  const reload = useCallback(() => setRound(askAnew), []);
  const reloadWithoutSpinner = useCallback(() => setRound(askAgain), []);

  // Heard all the time: the network may be back before its failure is told.
  useEffect(() => onInternetReachable(() => setRound(askOnReturn)), []);
  useEffect(
    () => (failures > 0 ? askEachWhile(failures, reloadWithoutSpinner) : undefined),
    [failures, reloadWithoutSpinner],
  );

  const state = outcome ?? { status: 'loading' };
  return { value: defaultValue, ...state, reload, reloadWithoutSpinner };
}
