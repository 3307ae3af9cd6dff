/*
 * Takes asset ids from a text field, runs the lookup whose button was pressed and prints an answer
 * for each id. A run also puts the typed text in the store, from which a newly mounted field
 * starts.
 */
import { useState } from 'react';

import { dispatch, getState } from '#core/store';
import { describeError } from '#platform/utilities';
import { RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { Printout } from '../parts/texts';
import { setDebugAssetIds } from './store';

type Lookup = (assetIds: string[]) => Promise<ReadonlyMap<string, unknown>>;

/**
 * Walks the requested ids and not the map, so an id without an item still gets its line. For a and
 * b with only a found, the text ends in "b: not found".
 */
function printAnswer(assetIds: string[], items: ReadonlyMap<string, unknown>): string {
  return assetIds
    .map((id) => `${id}: ${items.has(id) ? JSON.stringify(items.get(id), null, 1) : 'not found'}`)
    .join('\n\n');
}

/** A field for asset ids, with a button for each lookup, and the last answer. */
export function AssetLookup({ lookups }: { lookups: Record<string, Lookup> }) {
  const [text, setText] = useState(() => getState().mediaMetadataClientDomain?.debugAssetIds ?? '');
  const [running, setRunning] = useState<Lookup>();
  const [answer, setAnswer] = useState('No answer yet.');

  async function run(lookup: Lookup) {
    // "a1, b2" gives ['a1', 'b2']. Without any id, match returns null and not an empty array.
    const assetIds = text.match(/[^\s,]+/g);
    if (!assetIds) return setAnswer('Type at least one asset id.');

    dispatch(setDebugAssetIds(text));
    // React calls a function given to a setter as an updater, so the lookup is wrapped. Passed
    // bare, it would be run instead of stored.
    setRunning(() => lookup);
    // A rejected lookup becomes the answer's text, so the next line still runs and enables the
    // other buttons again.
    setAnswer(await lookup(assetIds).then((items) => printAnswer(assetIds, items), describeError));
    setRunning(undefined);
  }

  return (
    <>
      <RivuzeDeveloperTextField
        multiline
        label="Asset ids"
        placeholder="Asset ids, with spaces or commas between them"
        value={text}
        onChangeText={setText}
      />
      {Object.entries(lookups).map(([title, lookup]) => (
        <RivuzeSecondaryButton
          key={title}
          title={title}
          isLoading={running === lookup}
          disabled={running !== undefined && running !== lookup}
          onPress={() => void run(lookup)}
        />
      ))}
      <Printout>{answer}</Printout>
    </>
  );
}
