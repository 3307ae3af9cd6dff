import { StyleSheet } from 'react-native';

import { RivuzeSectionHeaderCarousel } from '#ui/headers';
import { formatFigure } from '#ui/numbers';
import { rivuzeColorsV2, rivuzeSpacing, selectStyleForMireoLite } from '#ui/tokens';

interface ToneListHeaderViewProps {
  title: string;
  /** The number of items. It is hidden if there are none. */
  value: number;
  testID?: string;
}

/** The title above a list, with the number of its items. */
export function ToneListHeaderView({
  title,
  value,
  testID = 'vbm-list-header-view-default',
}: ToneListHeaderViewProps) {
  return (
    <RivuzeSectionHeaderCarousel
      title={title}
      titleSuffix={value === 0 ? undefined : formatFigure(value)}
      containerStyle={styles.band}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    minHeight: 46,
    paddingHorizontal: rivuzeSpacing.medium,
    paddingVertical: rivuzeSpacing.small + rivuzeSpacing.tiny,
    ...selectStyleForMireoLite(
      {},
      {
        borderTopWidth: 1,
        borderBottomWidth: 1,
        borderColor: rivuzeColorsV2.core400,
        backgroundColor: rivuzeColorsV2.core100,
      },
    ),
  },
});
