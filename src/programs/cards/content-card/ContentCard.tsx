import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ONE_MINUTE_MS } from '#platform/utilities';
import {
  getString,
  launchDetailsPage,
  type ContentCardData,
  type WorkoutEventCallbacks,
} from '#programs/base';
import { extendsBaseProps, PressableSurface, SurfaceButton } from '#ui/base';
import { formatDuration } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { getPressedStyle } from '../getPressedStyle';
import { BookmarkBrowseCard } from '../saving/BookmarkBrowseCard';
import { ContentCardFacts } from './ContentCardFacts';
import { ContentCardPicture } from './ContentCardPicture';
import { cardRadius, ContentCardWrapper } from './ContentCardWrapper';

interface ContentCardProps {
  cardData: ContentCardData;
  /** The name of the page or widget that shows the card. */
  embeddedPageName: string;
  /** Whether the card is in a horizontal row instead of a list. */
  isCarousel?: boolean;
  width?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  hideBookmark?: boolean;
  /** Called instead of opening the content's page. */
  onPress?: (card: ContentCardData, embeddedPageName: string) => void;
  /** Called right before the content's page opens. */
  onCardPress?: () => void;
  workoutEventCallbacks?: WorkoutEventCallbacks;
}

function describeLength({ duration, contentType }: ContentCardData): string {
  if (!duration) return '';
  const { value, unit } = duration;
  return contentType === 'PROGRAM'
    ? `${value} ${unit.toLowerCase()}`
    : formatDuration(value * ONE_MINUTE_MS);
}

/** Describes the card for screen readers: "Disco, Beginner, 25 min workout". */
function describeCard(card: ContentCardData): string {
  const kind = getString(`ridez_kind_${card.contentType}`);
  return [card.title, ...card.subTitle, `${describeLength(card)} ${kind}`.trim()].join(', ');
}

function ProgramStrip({ duration, isCarousel }: ContentCardData & { isCarousel?: boolean }) {
  return (
    <View style={[styles.strip, { borderRadius: cardRadius(isCarousel) }]}>
      <RivuzeText numberOfLines={1} style={styles.stripText}>
        {duration &&
          getString('ridez_card_program_duration_label', {
            value: duration.value,
            unit: duration.unit.toLowerCase(),
          })}
      </RivuzeText>
    </View>
  );
}

/**
 * A card for a content of the catalog. As long as its properties stay the same, it isn't redrawn.
 */
export const ContentCard = memo(function ContentCard(props: ContentCardProps) {
  const { cardData, embeddedPageName, isCarousel, width, style, testID } = props;
  const { contentId, revisionId, contentType, title } = cardData;

  function press() {
    if (props.onPress) return props.onPress(cardData, embeddedPageName);
    props.onCardPress?.();
    launchDetailsPage(cardData, embeddedPageName, props.workoutEventCallbacks);
  }

  return (
    <PressableSurface onPress={press} style={getPressedStyle([{ width }, style])}>
      {contentType === 'PROGRAM' && <ProgramStrip {...cardData} isCarousel={isCarousel} />}
      <ContentCardWrapper isCarousel={isCarousel}>
        <ContentCardPicture {...cardData} />
        <View testID={testID} style={styles.words}>
          <SurfaceButton
            {...extendsBaseProps({ accessibilityLabel: describeCard(cardData) })}
            style={isCarousel && styles.twoLines}
          >
            <RivuzeText numberOfLines={isCarousel ? 2 : undefined} style={styles.title}>
              {title}
            </RivuzeText>
          </SurfaceButton>
          <View style={styles.footer}>
            <ContentCardFacts {...cardData} />
            {!props.hideBookmark && (
              <BookmarkBrowseCard
                title={title}
                contentId={contentId}
                contentVersionId={revisionId}
                contentType={contentType}
                pageId={embeddedPageName}
              />
            )}
          </View>
        </View>
      </ContentCardWrapper>
    </PressableSurface>
  );
});

const styles = StyleSheet.create({
  // The card's body covers the strip's lower corners.
  strip: {
    marginBottom: -rivuzeSpacing.small,
    paddingTop: rivuzeSpacing.tiny,
    paddingBottom: rivuzeSpacing.small + rivuzeSpacing.tiny,
    paddingHorizontal: rivuzeSpacing.base,
    backgroundColor: selectV2ColorFromKeyForMireoLite('core300', 'brand250'),
  },
  stripText: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.brandText },
  words: {
    gap: rivuzeSpacing.tiny,
    paddingTop: rivuzeSpacing.tiny,
    paddingBottom: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.base,
  },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  // Makes all cards of a row equally high. Large text lets them grow.
  twoLines: { minHeight: 2 * rivuzeFontsV2.h4.lineHeight },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.small,
    minHeight: rivuzeSpacing.large,
  },
});
