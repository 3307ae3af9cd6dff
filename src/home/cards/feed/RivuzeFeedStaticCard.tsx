import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { FeedCardContainer, type FeedCardContainerProps } from '../frame/FeedCardContainer';
import { FeedCardHeader, hasHeader, type FeedCardHeaderProps } from '../frame/FeedCardHeader';

export interface RivuzeFeedStaticCardProps extends FeedCardContainerProps, FeedCardHeaderProps {}

/** A card with only a header line. Its children reach from edge to edge, and down to the bottom. */
export function RivuzeFeedStaticCard({ children, ...props }: RivuzeFeedStaticCardProps) {
  return (
    <FeedCardContainer {...props}>
      {hasHeader(props) && (
        <View style={styles.header}>
          <FeedCardHeader {...props} />
        </View>
      )}
      {children}
    </FeedCardContainer>
  );
}

const styles = StyleSheet.create({
  header: { paddingTop: rivuzeSpacing.medium, paddingBottom: rivuzeSpacing.base },
});
