import { StyleSheet, View } from 'react-native';

import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeText, type RivuzeTextProps } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

export type TextWithLoadingProps = RivuzeTextProps & {
  /** A text of about the expected length. Each of its lines gets a bar while the text loads. */
  placeholder?: string;
};

/** Shows a text, or bars while it loads. An empty text counts as loaded. */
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
