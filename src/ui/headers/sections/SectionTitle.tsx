import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

export interface SectionHeaderProps {
  title?: string;
  /** A short text after the title, such as a count. */
  titleSuffix?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

interface SectionTitleProps extends Pick<SectionHeaderProps, 'title' | 'titleSuffix'> {
  look: { title: TextStyle; suffix: TextStyle };
}

/** A section's title for use in a row. It wraps, while its suffix keeps its size. */
export function SectionTitle({ title, titleSuffix, look }: SectionTitleProps) {
  return (
    <>
      <RivuzeText
        role={title ? 'heading' : undefined}
        aria-level={2}
        style={[styles.title, look.title]}
      >
        {title}
      </RivuzeText>
      {titleSuffix ? (
        <RivuzeText style={[styles.suffix, look.suffix]}>{titleSuffix}</RivuzeText>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  title: { flexShrink: 1 },
  suffix: { marginLeft: rivuzeSpacing.micro, opacity: 0.8 },
});
