import { StyleSheet, View } from 'react-native';

import { extendsBaseProps, type RivuzeBaseProps, SurfaceButton } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeSpacing } from '#ui/tokens';

import { cardStyles } from './cardStyles';
import { FooterOverflowButton } from './FooterOverflowButton';

const DIMMED_OPACITY = 0.4;

interface FeedCardFooterProps extends Pick<
  RivuzeBaseProps,
  'accessibilityLabel' | 'accessibilityHint' | 'accessibilityRole'
> {
  text?: string;
  isDimmed?: boolean;
  showOverflow?: boolean;
  onOverFlowPress?: () => void;
}

/** The card's last row, or its bottom margin. The link has no handler: its press is the card's. */
export function FeedCardFooter(props: FeedCardFooterProps) {
  const { text, isDimmed, showOverflow, onOverFlowPress, ...spoken } = props;
  if (!text && !showOverflow) return <View style={styles.margin} />;

  return (
    <View style={[styles.row, isDimmed && styles.dimmed]}>
      {!!text && (
        <SurfaceButton {...extendsBaseProps({ ...spoken, accessible: true })} style={styles.link}>
          <RivuzeText style={cardStyles.link}>{text}</RivuzeText>
        </SurfaceButton>
      )}
      {showOverflow && <FooterOverflowButton onOverFlowPress={onOverFlowPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  margin: { height: rivuzeSpacing.medium },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.small,
  },
  link: { flex: 1, minHeight: minTouchSize, justifyContent: 'center', alignItems: 'flex-start' },
  dimmed: { opacity: DIMMED_OPACITY },
});
