import { use } from 'react';
import { StyleSheet, View } from 'react-native';

import { PlanOfPage } from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeLinkButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export const WIDGET_HEIGHT = 220;

export const ProgressSkeleton = () => (
  <RivuzeSkeletonLoading loading testID="progress-loading">
    <View style={styles.place} />
  </RivuzeSkeletonLoading>
);

/** Says that the figures can't be loaded, unless the page has said so already. */
export function ProgressError({ onTryAgain }: { onTryAgain: () => void }) {
  if (use(PlanOfPage)?.hasFailed) return <ProgressSkeleton />;
  return (
    <View style={styles.error}>
      <RivuzeText role="alert" style={styles.text}>
        {getString('progress_error')}
      </RivuzeText>
      <RivuzeLinkButton text={commonStrings.getString('try_again')} onPress={onTryAgain} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { height: WIDGET_HEIGHT },
  error: { alignItems: 'center', gap: rivuzeSpacing.small, paddingVertical: rivuzeSpacing.medium },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800 },
});
