import { useRef } from 'react';
import { StyleSheet } from 'react-native';

import type { ContentCardData } from '#programs/base';
import { ContentCard } from '#programs/cards';
import { InView } from '#ui/layout';
import { disabledOpacity, rivuzeSpacing } from '#ui/tokens';

import { logCardImpression } from './logCardImpression';

interface ContentCardListProps {
  cardData: ContentCardData;
  /** The name of the page that shows this, for analytics. */
  embeddedPageName: string;
  /** The card's place on the page, for analytics. */
  metricMetadata: {
    verticalContainerName: string;
    /** The position of the last card. */
    totalVerticalPositions: number;
    verticalPosition: number;
  };
  /** Whether other cards are loading. */
  isOutdated?: boolean;
}

/** A card in a vertical list. */
export function ContentCardList(props: ContentCardListProps) {
  const { cardData, embeddedPageName, metricMetadata, isOutdated } = props;
  const wasSeen = useRef(false);

  function noteView(isInView: boolean) {
    if (!isInView) return;
    const { verticalContainerName, verticalPosition, totalVerticalPositions } = metricMetadata;
    logCardImpression(cardData, {
      objectName: 'browse_content_card',
      objectValue: 'Browse Content Card In View',
      isFirstView: !wasSeen.current,
      place: {
        verticalContainerName,
        verticalPosition: String(verticalPosition),
        totalVerticalPositions: String(totalVerticalPositions),
      },
    });
    wasSeen.current = true;
  }

  return (
    <InView onChange={noteView} style={[styles.row, isOutdated && styles.outdated]}>
      <ContentCard cardData={cardData} embeddedPageName={embeddedPageName} />
    </InView>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: rivuzeSpacing.small, paddingHorizontal: rivuzeSpacing.outsideGutter },
  outdated: { opacity: disabledOpacity },
});
