import { StyleSheet, View } from 'react-native';

import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeAnimatedCircleV4, RivuzeHeroCardLayout } from '#ui/numbers';
import { rivuzeSpacing } from '#ui/tokens';

const { large, huge, medium, outsideGutter } = rivuzeSpacing;
const BARS = { loading: true, showImmediately: true, width: '100%', lineSpacing: medium } as const;

export function LandingSkeleton() {
  return (
    <View style={styles.page}>
      <RivuzeHeroCardLayout
        leftContent={
          <RivuzeAnimatedCircleV4 type="activity" form="counter-ring" innerRingScore={0} />
        }
        rightContent={<RivuzeFixedSkeletonLoading {...BARS} lines={3} height={large} />}
      />
      <RivuzeFixedSkeletonLoading {...BARS} lines={4} height={huge} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: large, paddingHorizontal: outsideGutter } });
