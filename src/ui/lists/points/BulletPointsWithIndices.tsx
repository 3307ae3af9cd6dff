import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeFontsV2 } from '#ui/tokens';

import { RivuzeNumberedList } from './RivuzeNumberedList';

interface BulletPointsWithIndicesProps {
  title?: string;
  bulletPoints: readonly string[];
}

export const BulletPointsWithIndices = memo(function BulletPointsWithIndices({
  title,
  bulletPoints,
}: BulletPointsWithIndicesProps) {
  return (
    <View>
      {!!title && (
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {title}
        </RivuzeText>
      )}
      <RivuzeNumberedList texts={bulletPoints} />
    </View>
  );
});

const styles = StyleSheet.create({ title: { ...rivuzeFontsV2.large, marginBottom: 30 } });
