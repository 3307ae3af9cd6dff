/*
 * Stacks a heading, with an optional back arrow beside it, above optional instructions. Which of
 * them appear depends only on the props, as it keeps no state.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { IcoBackNav } from '#ui/icons';
import { commonStrings, formatAccessible } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface PageHeaderProps {
  title: string;
  /**
   * An empty string is treated like a missing one, so no blank line is left under the title.
   */
  instructions?: string;
  /** Called by a back arrow before the title. Without it, there's no arrow. */
  onBackPress?: () => void;
}

/** The title and instructions of a page. The page adds the margins. */
export function PageHeader({ title, instructions, onBackPress }: PageHeaderProps) {
  // The arrow's handler is wrapped so that `onBackPress` doesn't receive the press event.
  // `hitSlop` enlarges the touch area without moving the title.
  return (
    <View style={styles.header}>
      <View style={styles.titleRow}>
        {onBackPress && (
          <Pressable
            testID="backButton"
            role="button"
            aria-label={formatAccessible(commonStrings.getString('header_navigation_back'))}
            hitSlop={rivuzeSpacing.base}
            onPress={() => onBackPress()}
          >
            <IcoBackNav color={rivuzeColorsV2.lightBaseLink} />
          </Pressable>
        )}
        <RivuzeText testID="header-title" role="heading" style={styles.title}>
          {title}
        </RivuzeText>
      </View>
      {!!instructions && <RivuzeText testID="header-instructions">{instructions}</RivuzeText>}
    </View>
  );
}

/**
 * `flexShrink` lets a long title wrap beside the arrow instead of running out of the row. The font
 * family and colour follow the spread so that they win over its values.
 */
const styles = StyleSheet.create({
  header: { gap: rivuzeSpacing.small, marginVertical: rivuzeSpacing.medium },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  title: {
    ...rivuzeFontsV2.extraLarge,
    flexShrink: 1,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
});
