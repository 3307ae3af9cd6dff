import { StyleSheet, View } from 'react-native';

import {
  IconVbmActive,
  RivuzeFeedCard,
  RivuzeFeedDataSkeletonLoading,
  SteadyHeight,
} from '#home/cards';
import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { rivuzeSpacing } from '#ui/tokens';

import { getHistogramData, UnlabeledEmotionHistogram } from '../../../parts';
import { vbmL10n } from '../../../strings';
import { onToneIngressFromTile } from '../../ingress';
import { useTileData } from './useTileData';
import { VerrinTileFooter } from './VerrinTileFooter';

const BARS_HEIGHT = 28;

/** The tile with today's tone on home. */
export default function VerrinHomePageTile() {
  const { data, enrollmentStatus, hasVbmSessions, isUnknown, inProgress } = useTileData();
  const width = useSafeWindowDimensions().width - 2 * rivuzeSpacing.outsideGutter;

  const isAwaited = !!enrollmentStatus && !data && inProgress;
  const invitation = hasVbmSessions
    ? 'enrollment_reenroll_title'
    : 'enrollment_interstitial_headline';
  return (
    <SteadyHeight
      name="voiceTone.tile"
      isLoading={isUnknown || isAwaited}
      placeholder={isUnknown && <RivuzeFeedDataSkeletonLoading testID="tone-place-skeleton" />}
    >
      <RivuzeFeedCard
        testID="vbmHomePageTile"
        header={vbmL10n.getString('vbm_domain_name')}
        headerIcon={IconVbmActive}
        title={enrollmentStatus ? undefined : vbmL10n.getString(invitation)}
        onPress={onToneIngressFromTile}
      >
        <View style={styles.content}>
          {isAwaited && (
            <RivuzeFixedSkeletonLoading loading showImmediately width="100%" height={BARS_HEIGHT} />
          )}
          {enrollmentStatus && !isAwaited && (
            <UnlabeledEmotionHistogram
              histogramData={getHistogramData('WITH_NEUTRAL', data?.dailyAggregation.binMapping)}
              histogramWidth={width}
            />
          )}
          <VerrinTileFooter
            dailyAggregation={data?.dailyAggregation}
            enrollmentStatus={enrollmentStatus}
            hasVbmSessions={hasVbmSessions}
          />
        </View>
      </RivuzeFeedCard>
    </SteadyHeight>
  );
}

const styles = StyleSheet.create({ content: { gap: rivuzeSpacing.base } });
