import { memo, type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { CollapseButton, ExpandButton } from '#bedside/pictures';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeShadowsV2, rivuzeSpacing } from '#ui/tokens';

interface ToggleButtonProps {
  /** The title, which opens and closes the card. */
  title: string;
  isExpanded: boolean;
  onPress: () => void;
}

function ToggleButton({ title, isExpanded, onPress }: ToggleButtonProps) {
  const Picture = isExpanded ? CollapseButton : ExpandButton;
  return (
    <Pressable
      role="button"
      aria-label={title}
      aria-expanded={isExpanded}
      hitSlop={rivuzeSpacing.tiny}
      onPress={onPress}
    >
      <Picture />
    </Pressable>
  );
}

interface AccordionCardProps {
  title: string;
  /** Whether the card is open at first. Later, only its own button counts. */
  isExpanded?: boolean;
  children: ReactNode;
}

/** An explanation that can be opened. */
export const AccordionCard = memo(function AccordionCard(props: AccordionCardProps) {
  const { title, children } = props;
  const [isExpanded, setIsExpanded] = useState(props.isExpanded ?? false);

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <RivuzeText role="heading" aria-level={3} style={styles.title}>
          {title}
        </RivuzeText>
        <ToggleButton
          title={title}
          isExpanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
        />
      </View>
      {isExpanded && children}
    </View>
  );
});

const CORNER_RADIUS = 10;

const styles = StyleSheet.create({
  card: {
    ...rivuzeShadowsV2.shadow200,
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.insideGutter,
    borderRadius: CORNER_RADIUS,
    // The border makes the card visible where the phone draws no shadow.
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core300,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h4, flex: 1, color: rivuzeColorsV2.brandText },
});
