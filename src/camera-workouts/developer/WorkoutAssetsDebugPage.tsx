/*
 * Loads the test collection when the page mounts, lets the tester narrow it by text and filters,
 * and verifies just the clips that are left. The outer page deals with loading and failure, and
 * renders `Assets` only once there is a list. `Assets` keeps the filters and the last
 * verification, which it shows in a sheet.
 */
import { useEffect, useState } from 'react';

import { FullPageSpinner } from '#camera-workouts/views';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { describeError } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { FilterForm } from './assets/FilterForm';
import {
  FILTERS,
  loadTestAssets,
  narrowAssets,
  type ChosenFilters,
  type TestAsset,
} from './assets/testAssets';
import {
  VideoCollectionVerificationResponse,
  verifyAssets,
  type Verification,
} from './assets/VideoCollectionVerificationResponse';

/**
 * Limits the names on the page, not the clips that are verified. With 25 clips left, 20 names are
 * followed by "and 5 more".
 */
const SHOWN_NAMES = 20;

/**
 * Gives a picker its choices: the set drops repeated values, and the rest are sorted as strings.
 */
const valuesOf = (assets: readonly TestAsset[], read: (asset: TestAsset) => string) =>
  [...new Set(assets.map(read))].toSorted();

function Assets({ assets }: { assets: readonly TestAsset[] }) {
  const [text, setText] = useState('');
  const [chosen, setChosen] = useState<ChosenFilters>({});
  const [isVerifying, setIsVerifying] = useState(false);
  const [verification, setVerification] = useState<Verification>();
  // Kept apart from `verification`, so closing the sheet hides it without dropping the result it
  // renders.
  const [isShown, setIsShown] = useState(false);
  const [problem, setProblem] = useState('');
  // Derived on each render instead of stored, so the button's count, the names and the clips to
  // verify agree with the filters.
  const narrowed = narrowAssets(assets, text, chosen);

  // Works on the list from the render in which the button was pressed. Filters changed during the
  // wait don't alter what is being verified.
  async function verify() {
    setIsVerifying(true);
    setProblem('');
    try {
      // The sheet opens only after a result has arrived. If the call fails, an earlier result
      // stays in state and the problem is shown on the page.
      setVerification(await verifyAssets(narrowed));
      setIsShown(true);
    } catch (error) {
      setProblem(`The clips can't be verified: ${describeError(error)}`);
    }
    // Reached after success and failure alike, because the catch doesn't throw again. Otherwise
    // the button would go on loading.
    setIsVerifying(false);
  }

  return (
    <>
      <FilterForm
        text={text}
        chosen={chosen}
        identifiers={valuesOf(assets, FILTERS.Identifier)}
        videoTypes={valuesOf(assets, FILTERS['Video Type'])}
        contentChanges={valuesOf(assets, FILTERS['Content changed On'])}
        onChangeText={setText}
        onChoose={(value, label) => setChosen({ ...chosen, [label]: value })}
      />
      <RivuzePrimaryButton
        title={`Verify ${narrowed.length} of ${assets.length} clips`}
        testID="verifyAssets"
        disabled={narrowed.length === 0}
        isLoading={isVerifying}
        onPress={() => void verify()}
      />
      {problem !== '' && <RivuzeText role="alert">{problem}</RivuzeText>}
      <RivuzeText>
        {narrowed
          .slice(0, SHOWN_NAMES)
          .map(({ _filename }) => _filename)
          .join('\n')}
        {narrowed.length > SHOWN_NAMES && `\nand ${narrowed.length - SHOWN_NAMES} more`}
      </RivuzeText>
      {verification && (
        <VideoCollectionVerificationResponse
          {...verification}
          visible={isShown}
          onClose={() => setIsShown(false)}
        />
      )}
    </>
  );
}

/** Checks whether each clip from the content team can be found. */
export default function WorkoutAssetsDebugPage() {
  // Undefined means not loaded yet. An empty list still counts as loaded: the form appears, with
  // the verify button disabled.
  const [assets, setAssets] = useState<readonly TestAsset[]>();
  const [problem, setProblem] = useState<string>();

  // The empty dependency list ties loading to mounting, so typing or choosing a filter doesn't
  // load the collection again.
  useEffect(() => {
    loadTestAssets().then(setAssets, (error: unknown) => {
      AiwLogger.error(`The test collection can't be shown: ${describeError(error)}`);
      setProblem(describeError(error));
    });
  }, []);

  // Exactly one of three things shows below the title: the clips, the problem, or the spinner
  // while neither is set.
  return (
    <RivuzeDeveloperPage title="Workout assets">
      {assets && <Assets assets={assets} />}
      {problem !== undefined && (
        <RivuzeText role="alert">{`The collection can't be shown: ${problem}`}</RivuzeText>
      )}
      <FullPageSpinner showIf={!assets && problem === undefined} />
    </RivuzeDeveloperPage>
  );
}
