import { useCallback, useEffect, useState } from 'react';

import { usePersonChanges } from '#platform/authentication';
import { describeError, Log, toError } from '#platform/utilities';

import { useAskAgain, type Missing } from './useAskAgain';

type Failure = { status: 'error'; error: Error };
/** A successful result. The time is that of the request, not of the answer. */
type Success<Value> = { status: 'success'; value: Value; updateTimeEpochSeconds: number };

type AsyncLoaderState<Value, Default> =
  | { status: 'loading'; value: Default; error?: undefined }
  | (Failure & { value: Default })
  | (Success<Value> & { error?: undefined });

interface Reloads {
  /** Loads again. Meanwhile, the status is "loading" and the value is the default. */
  reload: () => void;
  /** Loads again. The present value stays until the answer arrives, and after a failure. */
  reloadWithoutSpinner: () => void;
}

/** A request, with the result that shows until its answer arrives. */
interface Round<Value> {
  load: () => Promise<Value>;
  /** The person for whom the request is made. */
  personChanges: number;
  question: object;
  missing: Missing;
  outcome?: Failure | Success<Value>;
}

function settle<Value>(round: Round<Value>, news: Failure | Success<Value>): Round<Value> {
  if (news.status === 'success') return { ...round, missing: undefined, outcome: news };
  // After a failure, the earlier value stays, because that is more useful than an error.
  const outcome = round.outcome?.status === 'success' ? round.outcome : news;
  return { ...round, missing: 'failed', outcome };
}

/** Starts another request. The present result stays until the answer arrives. */
const askAgain = <Value>(round: Round<Value>): Round<Value> => ({
  ...round,
  question: {},
  missing: 'awaited',
});

const askAnew = <Value>(round: Round<Value>): Round<Value> => ({
  ...askAgain(round),
  outcome: undefined,
});

/**
 * Starts another request when the network is back. An error about the network isn't shown
 * meanwhile, because it's no longer true.
 */
const askWithNetwork = <Value>(round: Round<Value>): Round<Value> =>
  round.outcome?.status === 'success' ? askAgain(round) : askAnew(round);

/**
 * Loads data as soon as the component is shown, and again for another `load`, which therefore has
 * to be a constant or a `useCallback`. After a failure it loads again by itself, as described at
 * `useAskAgain`. Of several requests the newest counts, and one person's data never shows for
 * another.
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
  // This check runs while drawing, so that no frame shows the answer to another request.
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
