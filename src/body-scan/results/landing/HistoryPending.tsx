import { StyleSheet, View } from 'react-native';

import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import type { useScanHistory } from './useScanHistory';

type History = ReturnType<typeof useScanHistory>;

/** Shows in place of the scans, while they load or if that has failed. */
export function HistoryPending({ hasFailed, reload }: Pick<History, 'hasFailed' | 'reload'>) {
  if (hasFailed) return <RivuzeFullPageErrorMessage onPressTryAgain={reload} />;
  return (
    <View style={styles.skeleton}>
      <RivuzeFixedSkeletonLoading
        loading
        showImmediately
        width="100%"
        lines={5}
        height={rivuzeSpacing.huge}
        lineSpacing={rivuzeSpacing.medium}
      />
    </View>
  );
}

const styles = StyleSheet.create({ skeleton: { padding: rivuzeSpacing.outsideGutter } });
