import { FeedCardContainer, type FeedCardFrameProps } from '../frame/FeedCardContainer';
import { FeedCardContent, showsOverflow, type FeedCardContentProps } from './FeedCardContent';

export interface RivuzeFeedCardProps extends FeedCardFrameProps, FeedCardContentProps {}

/** A domain's news: header, statement, figures or a chart, and a link. */
export function RivuzeFeedCard(props: RivuzeFeedCardProps) {
  return (
    <FeedCardContainer {...props} hasInnerButton={!!props.footer || showsOverflow(props)}>
      <FeedCardContent {...props} />
    </FeedCardContainer>
  );
}
