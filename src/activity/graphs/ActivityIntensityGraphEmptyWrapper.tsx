import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { NullStateChart } from './NullStateChart';

interface EmptyWrapperProps {
  isNullState?: boolean;
  styles?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function ActivityIntensityGraphEmptyWrapper(props: EmptyWrapperProps) {
  if (!props.isNullState) return props.children;

  return (
    <View style={[styles.cover, props.styles]}>
      <NullStateChart style={styles.chart} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    paddingTop: rivuzeSpacing.large,
    marginBottom: rivuzeSpacing.large,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  chart: { marginHorizontal: rivuzeSpacing.medium },
});
