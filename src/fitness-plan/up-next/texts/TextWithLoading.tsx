import { StyleSheet, View } from 'react-native';

import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeText, type RivuzeTextProps } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

export type TextWithLoadingProps = RivuzeTextProps & {
  /** As long as the text will probably be. Each of its lines gets a bar. */
  placeholder?: string;
};

/** A text, or bars in its place until it's there. An empty text is one. */
export function TextWithLoading({
  placeholder = 'lorem ipsum dolor sit amet',
  ...props
}: TextWithLoadingProps) {
  const { children } = props;
  const isLoading = children === undefined || children === null || children === false;
  if (!isLoading) return <RivuzeText {...props} />;

  return (
    <View style={styles.bars}>
      {placeholder.split('\n').map((line) => (
        <RivuzeSkeletonLoading key={line} loading testID="loading-text">
          <RivuzeText style={props.style} numberOfLines={1}>
            {line}
          </RivuzeText>
        </RivuzeSkeletonLoading>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { alignItems: 'flex-start', gap: rivuzeSpacing.tiny, maxWidth: '100%' },
});
