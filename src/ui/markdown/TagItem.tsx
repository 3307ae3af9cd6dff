import { memo } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

/** The kind of tag. Any other status counts as "Term". */
type TagStatus = 'New' | 'Completed' | 'Term';

interface TagItemProps {
  /** The text of a tag that can't be pressed. */
  title?: string;
  /** The text of a tag that can be pressed. */
  text?: string;
  status?: TagStatus;
  onPress?: (text: string) => void;
  styleOverride?: StyleProp<TextStyle>;
  testID?: string;
}

/** A few words on a colored background. */
export const TagItem = memo(function TagItem(props: TagItemProps) {
  const { title, text = '', status, onPress, styleOverride, testID } = props;
  const look = [
    styles.tag,
    status === 'New' || status === 'Completed' ? [styles.status, styles[status]] : styles.term,
    styleOverride,
  ];

  if (!onPress) {
    return (
      <RivuzeText testID={testID} style={look}>
        {title}
      </RivuzeText>
    );
  }
  return (
    <Pressable
      role="button"
      testID={testID ?? 'tag-item'}
      hitSlop={rivuzeSpacing.small}
      onPress={() => onPress(text)}
    >
      <RivuzeText style={look}>{text}</RivuzeText>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tag: {
    ...rivuzeFontsV2.capsSmall,
    fontFamily: fontsV2.orlen.bold,
    alignSelf: 'flex-start',
    borderRadius: 4,
    overflow: 'hidden',
  },
  status: {
    paddingVertical: rivuzeSpacing.micro,
    paddingHorizontal: rivuzeSpacing.base,
    color: rivuzeColorsV2.coreWhite,
  },
  New: { backgroundColor: rivuzeColorsV2.tropical400 },
  Completed: { backgroundColor: rivuzeColorsV2.brand600 },
  term: {
    paddingVertical: rivuzeSpacing.tiny,
    paddingHorizontal: rivuzeSpacing.small,
    backgroundColor: selectV2ColorFromKeyForMireoLite('core300', 'brand200'),
    color: rivuzeColorsV2.brand700,
  },
});
