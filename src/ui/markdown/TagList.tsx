import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { TagItem } from './TagItem';

type TagAlignment = 'LEFT' | 'RIGHT' | 'CENTER';

interface TagListProps {
  title?: string;
  tags: readonly string[];
  /** Called when a tag is pressed. Without it, tags are plain text. */
  tagOnPress?: (text: string) => void;
  /** The alignment. By default, it's "CENTER". */
  alignment?: TagAlignment;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Tags in as many rows as needed. */
export const TagList = memo(function TagList(props: TagListProps) {
  const { title, tags, tagOnPress, alignment = 'CENTER', containerStyle } = props;
  return (
    <View style={containerStyle}>
      {!!title && (
        <RivuzeText role="heading" style={styles.title}>
          {title}
        </RivuzeText>
      )}
      <View style={[styles.tags, styles[alignment]]}>
        {tags.map((text, index) => (
          <TagItem key={`tagListItem-${index}`} title={text} text={text} onPress={tagOnPress} />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.capsMedium, marginBottom: rivuzeSpacing.base },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: rivuzeSpacing.small },
  LEFT: { justifyContent: 'flex-start' },
  RIGHT: { justifyContent: 'flex-end' },
  CENTER: { justifyContent: 'center' },
});
