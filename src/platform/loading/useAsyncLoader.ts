import { useCallback, useEffect, useState } from 'react';

import { usePersonChanges } from '#platform/authentication';
import { describeError, Log, toError } from '#platform/utilities';

import { useAskAgain, type Missing } from './useAskAgain';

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
  missing: Missing;
  outcome?: Failure | Success<Value>;
}

function settle<Value>(round: Round<Value>, news: Failure | Success<Value>): Round<Value> {
  if (news.status === 'success') return { ...round, missing: undefined, outcome: news };
  // What is shown was true a moment ago: better than an error in its place.
  const outcome = round.outcome?.status === 'success' ? round.outcome : news;
  return { ...round, missing: 'failed', outcome };
}

/** What is shown stays until the answer is there. */
const askAgain = <Value>(round: Round<Value>): Round<Value> => ({
  ...round,
  question: {},
  missing: 'awaited',
});

const askAnew = <Value>(round: Round<Value>): Round<Value> => ({
  ...askAgain(round),
  outcome: undefined,
});

/** An error about the network would be untrue by now. */
const askWithNetwork = <Value>(round: Round<Value>): Round<Value> =>
  round.outcome?.status === 'success' ? askAgain(round) : askAnew(round);

/**
 * Loads as soon as the component is shown, and anew with another `load`: so keep that in a constant
 * or a `useCallback`. After a failure it loads again by itself, as `useAskAgain` says.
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
    missing: 'awaited',
  });
  const [last, setRound] = useState(begin);
  // At once: the answer to another question shows in no frame.
  const isSame = last.load === load && last.personChanges === personChanges;
  const round = isSame ? last : begin();
  if (round !== last) setRound(round);
  const { question, missing, outcome } = round;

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

  useAskAgain(missing, (isNetworkBack) => setRound(isNetworkBack ? askWithNetwork : askAgain));

  const state = outcome ?? { status: 'loading' };
  return { value: defaultValue, ...state, reload, reloadWithoutSpinner };
}
