/*
 * Shows the feed's introduction card with the education cards below it. The introduction card is
 * there from the start, while the others follow once their indexes have been read.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { EducationFeedCard, FTUEFeedCard, getEducationFeedCardsIndexes } from '../../feed/home';
import { vbmL10n } from '../../strings';
import { attempt } from '../attempt';

export default function FeedEducationAndFTUEDebugPage() {
  // Starts empty, so no education card is rendered before the read succeeds. Each index is both
  // the card's key and its choice of content, so the list mustn't hold duplicates.
  const [indexes, setIndexes] = useState<readonly number[]>([]);
  useEffect(() => attempt(async () => setIndexes(await getEducationFeedCardsIndexes())), []);

  return (
    <RivuzeNavigationScrollingChildPage title="Feed cards">
      <View style={styles.cards}>
        <FTUEFeedCard
          testID="test-id-1"
          headerText={vbmL10n.getString('feed_ftue_card_header_text')}
        />
        {indexes.map((index) => (
          <EducationFeedCard key={index} cardIndex={index} />
        ))}
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  cards: {
    flexGrow: 1,
    paddingVertical: rivuzeSpacing.medium,
    backgroundColor: rivuzeColorsV2.brand000,
  },
});
