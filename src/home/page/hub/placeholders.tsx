// What the hub shows while it has no cards.

import { StyleSheet, View } from 'react-native';

import type { PresentableDataManager } from '#home/feed';
import { range, useNetworkStatus } from '#platform/utilities';
import { ActivityPicture } from '#ui/icons';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { PageMessage, RivuzeFullPageErrorMessage } from '#ui/pages';
import { cornerRadius, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';
import { refreshHub } from './useDomainHub';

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

export function EmptyHub({ manager }: { manager: PresentableDataManager }) {
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  if (isOffline) {
    return <RivuzeFullPageErrorMessage onPressTryAgain={() => refreshHub(manager, true)} />;
  }
  return (
    <PageMessage
      picture={ActivityPicture}
      title={getString('empty_hub_title')}
      text={getString('empty_hub_message')}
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
