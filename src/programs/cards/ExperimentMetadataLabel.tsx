import Timer from 'lucide-react-native/icons/timer';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ContentType } from '#platform/catalog';
import { IcoCalendar, wrapSvgWithColor } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { Dot } from './Dot';

const IcoTimer = wrapSvgWithColor(Timer, rivuzeColorsV2.brand600);

interface ExperimentMetadataLabelProps {
  contentType: ContentType;
  leftMetadata?: string;
  middleMetadata?: string;
  rightMetadata?: string;
  isOnTint?: boolean;
}

/** Up to three facts about a content, in one row. */
export const ExperimentMetadataLabel = memo(function ExperimentMetadataLabel({
  contentType,
  leftMetadata,
  middleMetadata,
  rightMetadata,
  isOnTint = false,
}: ExperimentMetadataLabelProps) {
  const TypeIcon = contentType === 'PROGRAM' ? IcoCalendar : IcoTimer;

  const text = [styles.text, isOnTint && styles.onTint];

  return (
    <View style={styles.row}>
      <TypeIcon width={rivuzeSpacing.base} height={rivuzeSpacing.base} style={styles.icon} />
      <RivuzeText testID="catalog-card-left-metadata" style={text}>
        {leftMetadata}
      </RivuzeText>
      {!!leftMetadata && !!middleMetadata && <Dot />}
      <RivuzeText testID="catalog-card-middle-metadata" style={text}>
        {middleMetadata}
      </RivuzeText>
      {!!middleMetadata && !!rightMetadata && <Dot />}
      <RivuzeText testID="catalog-card-right-metadata" style={text}>
        {rightMetadata}
      </RivuzeText>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  icon: { marginRight: rivuzeSpacing.tiny },
  text: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.secondaryText },
  onTint: { color: rivuzeColorsV2.core800 },
});
