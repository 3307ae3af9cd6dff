import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { getBadgingContext, useLabDomain, type WorkoutDetailPage } from '#programs/base';
import { ExperimentMetadataLabel } from '#programs/cards';
import { Attribution, getMetricLinkCallback, HeroImage } from '#programs/page-parts';
import { DetailsMarkdown, TagItem } from '#ui/markdown';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getWorkoutString } from '../strings';

interface WorkoutDetailsProps {
  content: WorkoutDetailPage;
  /** Whether the person has just done the workout on this page. */
  isDone: boolean;
  onStart: () => void;
  /** What can be added to the workout. */
  children?: ReactNode;
}

/** Describes a workout, with the button that starts it. */
export function WorkoutDetails({ content, isDone, onStart, children }: WorkoutDetailsProps) {
  const { contentId } = content.contentIdentifier;
  const { provider, duration, customerTriggeredAction: action, additionalTagList = [] } = content;
  const addresses = useLabDomain((lab) => lab.labImageIdsToSrc);
  const ownStatus = useLabDomain(getBadgingContext).get(contentId);

  return (
    <View>
      <HeroImage
        pageStatus={isDone ? 'Completed' : (ownStatus ?? content.pageStatus)}
        heroImageUrl={addresses.get(content.contentImage ?? '')}
        heroButtonText={action?.label ?? getWorkoutString('start_button')}
        heroButtonOnPress={onStart}
      />
      <View style={styles.content}>
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {content.contentTitle}
        </RivuzeText>
        {duration && (
          <ExperimentMetadataLabel contentType="WORKOUT" leftMetadata={duration.description} />
        )}
        {provider && (
          <Attribution
            providerName={provider.name}
            providerLogoAsset={addresses.get(provider.logoAsset ?? '')}
            containerStyle={styles.provider}
          />
        )}
        {children}
        {additionalTagList.length > 0 && (
          <View style={styles.tags}>
            {additionalTagList.map((tag) => (
              <TagItem
                key={`${tag.navigationDomain} ${tag.name}`}
                text={tag.name}
                onPress={getMetricLinkCallback(tag, contentId)}
              />
            ))}
          </View>
        )}
        <DetailsMarkdown>{content.description}</DetailsMarkdown>
        {!!content.belowFoldMarkdown && (
          <DetailsMarkdown>{content.belowFoldMarkdown}</DetailsMarkdown>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: {
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.outsideGutter,
  },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  provider: { marginBottom: 0 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: rivuzeSpacing.small },
});
