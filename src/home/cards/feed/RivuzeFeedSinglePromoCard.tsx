import { StyleSheet, View, type AccessibilityRole } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { cardStyles } from '../frame/cardStyles';
import type { FeedCardFrameProps } from '../frame/FeedCardContainer';
import { FeedCardFooter } from '../frame/FeedCardFooter';
import type { FeedCardHeaderProps } from '../frame/FeedCardHeader';
import { RivuzeFeedStaticCard } from './RivuzeFeedStaticCard';

export interface RivuzeFeedSinglePromoCardProps extends FeedCardFrameProps, FeedCardHeaderProps {
  contentHeadlineText?: string;
  contentCopyText?: string;
  footerLinkText?: string;
  /** Called when the card is pressed, unless it has `onPress`. */
  onFooterPress?: () => void;
  /** Dims the footer. The card can still be pressed. */
  footerLinkDisabled?: boolean;
  /** Whether to hide the menu button in the footer. It's hidden by default. */
  hideFooterOverflow?: boolean;
  onOverFlowPress?: () => void;
  accessibilityLabelForFooterLinkText?: string;
  accessibilityHintForFooterLinkText?: string;
  accessibilityRoleForFooterLinkText?: AccessibilityRole;
  /** An older name for the role. */
  accessibilityTraitsForFooterLinkText?: AccessibilityRole;
}

/**
 * An invitation: a few words and a link, with the children above them. These are usually a picture
 * from edge to edge.
 */
export function RivuzeFeedSinglePromoCard(props: RivuzeFeedSinglePromoCardProps) {
  const { contentHeadlineText: headline, contentCopyText: copy, footerLinkText } = props;
  const { hideFooterOverflow = true, onPress = props.onFooterPress } = props;
  const role =
    props.accessibilityRoleForFooterLinkText ?? props.accessibilityTraitsForFooterLinkText;

  return (
    <RivuzeFeedStaticCard
      {...props}
      onPress={onPress}
      hasInnerButton={!!footerLinkText || !hideFooterOverflow}
    >
      {props.children}
      {Boolean(headline || copy) && (
        <View style={[cardStyles.gutters, styles.words]}>
          {!!headline && <RivuzeText style={styles.headline}>{headline}</RivuzeText>}
          {!!copy && <RivuzeText style={cardStyles.note}>{copy}</RivuzeText>}
        </View>
      )}
      <FeedCardFooter
        text={footerLinkText}
        isDimmed={props.footerLinkDisabled}
        showOverflow={!hideFooterOverflow}
        onOverFlowPress={props.onOverFlowPress}
        accessibilityLabel={props.accessibilityLabelForFooterLinkText}
        accessibilityHint={props.accessibilityHintForFooterLinkText}
        accessibilityRole={role}
      />
    </RivuzeFeedStaticCard>
  );
}

const styles = StyleSheet.create({
  words: { paddingTop: rivuzeSpacing.base, gap: rivuzeSpacing.tiny },
  headline: {
    ...rivuzeFontsV2.base,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
});
