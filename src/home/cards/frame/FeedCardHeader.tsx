import { StyleSheet, View } from 'react-native';

import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { CardIcon, type CardIconSource } from '../CardIcon';
import { HEADER_ICON_SIZE } from './cardStyles';

export interface FeedCardHeaderProps {
  headerText?: string;
  headerIcon?: CardIconSource;
  accessibilityLabelForHeaderText?: string;
  /** A gray text at the right, such as "Last night". */
  rightHeaderText?: string;
  /** A link in place of the gray text. */
  rightHeaderNavigationAction?: { text: string; action: () => void };
}

/** The small line that says whose card this is. Without anything to say, it takes no room. */
export function FeedCardHeader(props: FeedCardHeaderProps) {
  const { headerText, headerIcon, rightHeaderText, rightHeaderNavigationAction: link } = props;
  if (!hasHeader(props)) return null;

  return (
    <View style={styles.row}>
      <CardIcon icon={headerIcon} size={HEADER_ICON_SIZE} />
      <RivuzeText
        {...(headerText ? { role: 'heading', 'aria-level': 3 } : undefined)}
        accessibilityLabel={props.accessibilityLabelForHeaderText}
        style={styles.label}
      >
        {headerText}
      </RivuzeText>
      {link ? (
        <RivuzeLinkButton size="tiny" text={link.text} onPress={link.action} />
      ) : (
        !!rightHeaderText && <RivuzeText style={styles.aside}>{rightHeaderText}</RivuzeText>
      )}
    </View>
  );
}

export function hasHeader(props: FeedCardHeaderProps): boolean {
  return Boolean(props.headerText || props.rightHeaderText || props.rightHeaderNavigationAction);
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  label: { ...rivuzeFontsV2.capsTiny, flex: 1, color: rivuzeColorsV2.secondaryText },
  aside: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.secondaryText },
});
