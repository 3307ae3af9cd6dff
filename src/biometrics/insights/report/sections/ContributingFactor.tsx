import { type PropsWithChildren, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { CaretIcon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { MetricChange } from '../../parts/metricParts';
import { weeklyInsightsLogEvents as events } from '../events';
import type { ContributingFactorProps } from '../records/sectionProps';
import { ICON_SIZE, sectionStyles } from './sectionStyles';
import { useFirstShowing } from './useFirstShowing';
import { WidgetContentWithMessage } from './WidgetContentWithMessage';

const TOGGLE_SIZE = 37;

interface ToggleButtonProps {
  isExpanded: boolean;
  onPress: () => void;
  testID?: string;
}

/**
 * Opens and closes a factor. Its children stand before the caret and can be pressed too, as the
 * caret alone is too small.
 */
function ToggleButton({
  isExpanded,
  onPress,
  testID,
  children,
}: PropsWithChildren<ToggleButtonProps>) {
  return (
    <Pressable
      role="button"
      aria-expanded={isExpanded}
      onPress={onPress}
      testID={testID}
      style={sectionStyles.row}
    >
      <View style={styles.label}>{children}</View>
      <View
        testID={testID && `${testID}-icon`}
        style={[styles.toggle, { transform: [{ rotate: isExpanded ? '270deg' : '90deg' }] }]}
      >
        <CaretIcon width={ICON_SIZE} height={ICON_SIZE} color={rivuzeColorsV2.brand800} />
      </View>
    </Pressable>
  );
}

export function ContributingFactor({ title, analyticsId, ...props }: ContributingFactorProps) {
  const [isExpanded, setIsExpanded] = useState(props.isExpanded);

  useFirstShowing(() => {
    if (analyticsId) events.logContributingFactorImpressionEvent(analyticsId, title);
  });

  function toggle() {
    if (analyticsId) events.logContributingFactorToggleEvent(analyticsId, title, !isExpanded);
    setIsExpanded(!isExpanded);
  }

  return (
    <View style={styles.factor}>
      <ToggleButton isExpanded={isExpanded} onPress={toggle} testID={analyticsId}>
        <RivuzeText style={[sectionStyles.title, rivuzeFontsV2.h5]}>{title}</RivuzeText>
        <View style={sectionStyles.row}>
          <MetricChange
            imageUri={props.aboveTheFoldIcon}
            change={props.aboveFoldMetric}
            size="medium"
          />
        </View>
      </ToggleButton>
      {isExpanded && <WidgetContentWithMessage {...props.content} />}
    </View>
  );
}

const styles = StyleSheet.create({
  factor: {
    padding: rivuzeSpacing.insideGutter,
    gap: rivuzeSpacing.base,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  label: { flex: 1 },
  toggle: {
    width: TOGGLE_SIZE,
    height: TOGGLE_SIZE,
    borderRadius: TOGGLE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: rivuzeColorsV2.core100,
  },
});
