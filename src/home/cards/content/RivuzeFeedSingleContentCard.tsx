/*
 * Shows one content item as a whole card: the picture from edge to edge, with the caption in the
 * gutters below it. Its props serve twice, once for the static card's frame and header and once as
 * the item that the picture and caption parts read.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AnalyticsMetadata } from '#home/contract';
import { rivuzeSpacing } from '#ui/tokens';

import { RivuzeFeedStaticCard } from '../feed/RivuzeFeedStaticCard';
import { cardStyles } from '../frame/cardStyles';
import type { FeedCardHeaderProps } from '../frame/FeedCardHeader';
import type { ContentCardItem } from './ContentCardItem';
import { ContentCaption, ContentPicture } from './contentParts';

export interface RivuzeFeedSingleContentCardProps
  extends FeedCardHeaderProps, Omit<ContentCardItem, 'key' | 'content' | 'domainOverrideMetadata'> {
  cardKey?: string;
  analyticsMetadata?: AnalyticsMetadata;
  /** A picture from edge to edge. */
  children?: ReactNode;
}

export function RivuzeFeedSingleContentCard(props: RivuzeFeedSingleContentCardProps) {
  // The picture arrives as children, while ContentPicture looks for it under `content`.
  const item = { ...props, content: props.children };

  // The caption renders a button for the card's press, so the frame is told about it whatever the
  // props say.
  return (
    <RivuzeFeedStaticCard {...props} hasInnerButton>
      <ContentPicture item={item} inset={rivuzeSpacing.outsideGutter} />
      <View style={[cardStyles.gutters, styles.caption]}>
        <ContentCaption item={item} font={cardStyles.statement} />
      </View>
    </RivuzeFeedStaticCard>
  );
}

const styles = StyleSheet.create({
  caption: { paddingTop: rivuzeSpacing.base, paddingBottom: rivuzeSpacing.medium },
});
