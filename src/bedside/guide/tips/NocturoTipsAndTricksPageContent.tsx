/*
 * Loads the metadata of the videos together and draws one list item for each entry. The titles are
 * local data, so the items exist before the metadata arrives. The open video's index is kept here
 * and not in the items, so that opening one closes the one before.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAsyncLoader } from '#platform/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { rivuzeColorsV2 } from '#ui/tokens';

import { NocturoTipsAndTricksVideo } from './NocturoTipsAndTricksVideo';
import { cachedNocturoTipsAndTricksVideoAssets, nocturoTipsAndTricksVideosData } from './tipVideos';

const TIPS_AND_TRICKS_TEST_IDS = { listOfCards: 'nocturo-tips-and-tricks-list' };

/** The list of videos. At most one is open. */
export function NocturoTipsAndTricksPageContent() {
  const { value: assets, error, reload } = useAsyncLoader(cachedNocturoTipsAndTricksVideoAssets);
  const [openIndex, setOpenIndex] = useState<string>();

  if (error) {
    return <RivuzeFullPageErrorMessage onPressTryAgain={reload} />;
  }

  // Once the assets are there, an id without an entry gives `isLoading` false and no `video`,
  // which the item shows as missing.
  return (
    <View role="list" testID={TIPS_AND_TRICKS_TEST_IDS.listOfCards}>
      {nocturoTipsAndTricksVideosData.map((entry, position) => (
        <Fragment key={entry.index}>
          {position > 0 && <View style={styles.separator} />}
          <NocturoTipsAndTricksVideo
            videoContent={entry}
            isLoading={!assets}
            video={assets?.get(entry.assetId)}
            isOpen={openIndex === entry.index}
            onOpen={() => setOpenIndex(entry.index)}
          />
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  separator: { borderWidth: 1, borderColor: rivuzeColorsV2.core200 },
});
