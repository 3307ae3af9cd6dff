/*
 * Lets a developer fetch artifacts by hand and see how each request went. One part builds a
 * request from typed fields, the other fetches the asset collections and the known models. Both
 * use the one fetcher that the page creates, and each keeps its own results. While the page is
 * open, the domain counts as active.
 */
import { useEffect, useState } from 'react';

import { domainState } from '#camera-workouts/base';
import type { AiwModelKey } from '#camera-workouts/content';
import { RivuzeDeveloperPage, RivuzeDeveloperTextField } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { createArtifactFetcher } from './arvex/artifactFetcher';
import { createFetchResult, sortResults, type FetchResult } from './arvex/FetchResult';
import { ResultCard } from './arvex/ResultCard';

const NO_FILTER = { version: '', build: '', os: '' };
/**
 * The first item of each pair is a key of `NO_FILTER`, and `as const` keeps it a literal type, so
 * `fields[name]` can be checked. The order is that of the page.
 */
const FILTER_FIELDS = [
  ['os', 'OS (ios or android)'],
  ['version', 'Version (e.g. 1.3.0)'],
  ['build', 'Build (e.g. PreRelease)'],
] as const;

type Fetcher = ReturnType<typeof createArtifactFetcher>;

function CustomArtifact({ fetchCustom }: Pick<Fetcher, 'fetchCustom'>) {
  const [key, setKey] = useState('');
  const [fields, setFields] = useState(NO_FILTER);
  const [result, setResult] = useState<FetchResult>();

  async function fetch() {
    // Empty fields are left out instead of being sent as a filter for empty text. With only `os`
    // filled in as `ios`, the filter becomes `{ os: ['ios'] }`.
    const filled = Object.entries(fields).filter(([, text]) => text !== '');
    const filter = Object.fromEntries(filled.map(([name, text]) => [name, [text]]));
    const artifact = { key, fileExtension: '', filter, compressed: false };
    // Shows a card at once, which the final result then replaces.
    setResult(createFetchResult(artifact, 'downloading'));
    setResult(await fetchCustom(artifact));
  }

  return (
    <>
      <RivuzeText role="heading" style={rivuzeFontsV2.h4}>
        Fetch Custom Artifact
      </RivuzeText>
      <RivuzeDeveloperTextField
        label="ArtifactKey (e.g. rep-count)"
        value={key}
        onChangeText={setKey}
      />
      {key !== '' && (
        <>
          {FILTER_FIELDS.map(([name, placeholder]) => (
            <RivuzeDeveloperTextField
              key={name}
              label={placeholder}
              value={fields[name]}
              onChangeText={(text) => setFields({ ...fields, [name]: text })}
            />
          ))}
          <RivuzePrimaryButton
            title="Fetch Custom Artifact"
            testID="fetch_custom_artifact"
            onPress={() => void fetch()}
          />
        </>
      )}
      {result && <ResultCard result={result} />}
    </>
  );
}

function KnownArtifacts({ fetchModels, testCollections }: Omit<Fetcher, 'fetchCustom'>) {
  // Holds the text to display: first this value, then a notice during the fetch, and finally what
  // `testCollections` returns.
  const [collections, setCollections] = useState('0 ms');
  // Keyed by model, so a later report on a model replaces its earlier one and adds no second card.
  const [models, setModels] = useState<ReadonlyMap<AiwModelKey, FetchResult>>(new Map());

  async function fetchCollections() {
    setCollections('Fetching...');
    setCollections(await testCollections());
  }

  function fetchAllModels() {
    // Clears the cards of the previous run, so that old results aren't taken for new ones.
    setModels(new Map());
    // Reports arrive after this render, so each builds on the latest map and not on the one seen
    // here. Otherwise one report could erase another. The copy is needed because React ignores an
    // update with the same object.
    void fetchModels((key, result) => setModels((known) => new Map(known).set(key, result)));
  }

  return (
    <>
      <RivuzeText role="heading" style={rivuzeFontsV2.h4}>
        Fetch Pre Defined Artifacts
      </RivuzeText>
      <RivuzePrimaryButton
        title="Fetch Asset Collections"
        testID="fetch_asset_collection"
        onPress={() => void fetchCollections()}
      />
      <RivuzeText>{` Fetch results - ${collections}`}</RivuzeText>
      <RivuzePrimaryButton
        title="Fetch All Models"
        testID="fetch_all_aiw_models"
        onPress={fetchAllModels}
      />
      {sortResults(models.values()).map((result) => (
        <ResultCard key={result.artifact.key} result={result} />
      ))}
    </>
  );
}

/** Loads files from the artifact service on request, like a workout does. */
export default function ArvexDebugPage() {
  // The function is passed and not called, so React creates the fetcher on the first render and
  // keeps it for later ones.
  const [fetcher] = useState(createArtifactFetcher);
  useEffect(() => {
    // Code that reads this state acts as it would in a workout; `endWorkout`, for one, no longer
    // returns early. The cleanup resets it when the page closes.
    domainState.next('active');
    return () => domainState.next('inactive');
  }, []);

  return (
    <RivuzeDeveloperPage title="ARVEX Debug Page">
      <CustomArtifact {...fetcher} />
      <KnownArtifacts {...fetcher} />
    </RivuzeDeveloperPage>
  );
}
