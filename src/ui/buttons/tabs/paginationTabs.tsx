import { StyleSheet } from 'react-native';

import {
  rivuzeColorsV2,
  rivuzeSpacing,
  selectForMireoLite,
  selectStyleForMireoLite,
} from '#ui/tokens';

import { RivuzeTextSegmentedControl, type SegmentProps } from './RivuzeTextSegmentedControl';

interface PaginationTabsProps extends SegmentProps {
  onTabSelect?: (index: number) => void;
}

/** A few tabs that share the width. If there are more than fit, use `RivuzeScrollTabs`. */
export function RivuzePaginationTabs({
  onTabSelect,
  containerStyle = styles.container,
  ...props
}: PaginationTabsProps) {
  return (
    <RivuzeTextSegmentedControl
      {...props}
      containerStyle={containerStyle}
      onOptionIndexSelected={onTabSelect}
      lowerBorderRadius={selectForMireoLite(false, true)}
    />
  );
}

/** The same tabs for a header's colored background: darker and lower. */
export function RivuzePaginationHeaderTabs(
  props: Omit<PaginationTabsProps, 'containerStyle' | 'buttonStyle'>,
) {
  return (
    <RivuzePaginationTabs
      {...props}
      containerStyle={[styles.container, styles.headerContainer]}
      buttonStyle={styles.headerButton}
    />
  );
}

const styles = StyleSheet.create({
  container: selectStyleForMireoLite(
    { borderRadius: rivuzeSpacing.base },
    { borderRadius: 10, backgroundColor: rivuzeColorsV2.core300 },
  ),
  headerContainer: selectStyleForMireoLite({}, { backgroundColor: rivuzeColorsV2.core400 }),
  headerButton: selectStyleForMireoLite(
    {},
    { minHeight: rivuzeSpacing.large - rivuzeSpacing.tiny },
  ),
});
