import { useEffect, useState } from 'react';
import { Alert, StyleSheet, View } from 'react-native';

import type { FeatureDefinition } from '#platform/configuration';
import { describeError } from '#platform/utilities';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { educationTipsVideosFGSFeature, textMessagesEducationCardFGSFeature } from '../features';
import { isFGSFeatureEnabled } from '../feed/home/isFGSFeatureEnabled';
import { VIDEO_CARD_INDEXES } from '../feed/home/VideoCardData';
import { type EducationCard, forgetVisit } from '../feed/home/visited';

interface CardSectionProps {
  caption: string;
  feature: FeatureDefinition;
  cards: readonly EducationCard[];
  lastUpdated: string;
}

function CardSection({ caption, feature, cards, lastUpdated }: CardSectionProps) {
  const [isEnabled, setEnabled] = useState(false);

  useEffect(() => void isFGSFeatureEnabled(feature).then(setEnabled), [feature]);

  function remove() {
    Promise.all(cards.map(forgetVisit)).catch((error: unknown) =>
      Alert.alert('Not deleted', describeError(error)),
    );
  }

  return (
    <View role="group" aria-label={caption} style={styles.section}>
      <RivuzeText role="heading" aria-level={2} style={styles.caption}>
        {caption}
      </RivuzeText>
      <RivuzeText>Last updated: {lastUpdated}</RivuzeText>
      <RivuzeText>FGS status: {String(isEnabled)}</RivuzeText>
      <RivuzeDefaultButton
        size="large"
        style="primary"
        title="Delete visited key"
        onPress={remove}
      />
    </View>
  );
}

export default function AccessoryFeedCardDebugPage() {
  const [updatedAt, setUpdatedAt] = useState(() => Date.now());
  const lastUpdated = new Date(updatedAt).toLocaleString();

  return (
    <RivuzeNavigationScrollingChildPage title="Band card status">
      {/* With a new key, the sections ask again. */}
      <View key={updatedAt}>
        <CardSection
          caption="Education Tips and Tricks"
          feature={educationTipsVideosFGSFeature}
          cards={VIDEO_CARD_INDEXES}
          lastUpdated={lastUpdated}
        />
        <CardSection
          caption="Text Messages"
          feature={textMessagesEducationCardFGSFeature}
          cards={['textMessages']}
          lastUpdated={lastUpdated}
        />
      </View>
      <View style={styles.section}>
        <RivuzeDefaultButton
          size="large"
          style="primary"
          title="Refresh"
          onPress={() => setUpdatedAt(Date.now())}
        />
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  caption: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
});
