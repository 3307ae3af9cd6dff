// What the hub shows while it has no cards.

import { StyleSheet, View } from 'react-native';

import { range, useNetworkStatus } from '#platform/utilities';
import { ActivityPicture, NetworkOfflinePicture } from '#ui/icons';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { cornerRadius, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { EmptyMessage } from '../EmptyMessage';
import { getString } from './strings';

const FIGURES_HEIGHT = 96;
const ROWS = 3;
const BAR = { loading: true, showImmediately: true, height: rivuzeSpacing.base };

export function LoadingHub() {
  return (
    <View testID="loading-hub" style={styles.page}>
      <View style={[styles.paper, styles.card]}>
        <RivuzeFixedSkeletonLoading {...BAR} width="40%" />
        <View aria-hidden>
          <RivuzeFixedSkeletonLoading {...BAR} width="100%" height={FIGURES_HEIGHT} />
        </View>
      </View>
      {range(0, ROWS).map((row) => (
        <View key={row} aria-hidden style={styles.paper}>
          <RivuzeFixedSkeletonLoading {...BAR} width="48%" height={rivuzeSpacing.medium} />
        </View>
      ))}
    </View>
  );
}

export function EmptyHub() {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  const texts = isOffline ? 'offline_hub' : 'empty_hub';

  return (
    <EmptyMessage
      picture={isOffline ? NetworkOfflinePicture : ActivityPicture}
      title={getString(`${texts}_title`)}
      text={getString(`${texts}_message`)}
    />
  );
}

const styles = StyleSheet.create({
  page: {
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
  paper: {
    padding: rivuzeSpacing.insideGutter,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  card: { gap: rivuzeSpacing.base, marginBottom: rivuzeSpacing.base },
});
