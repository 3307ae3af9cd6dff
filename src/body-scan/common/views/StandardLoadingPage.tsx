import { StyleSheet, View } from 'react-native';

import { RivuzeActivityIndicator } from '#ui/loading';
import { usePageInsets } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { gridIncrements } from '../gridIncrements';
import { vbcTrackAnalytics } from './tracking';

interface StandardLoadingPageProps {
  title?: string;
  description?: string;
}

function LoadingPage({ title, description }: StandardLoadingPageProps) {
  const { top, bottom } = usePageInsets();

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      {!!(title ?? description) && (
        <View style={styles.words} aria-live="polite">
          {!!title && (
            <RivuzeText role="heading" style={styles.title}>
              {title}
            </RivuzeText>
          )}
          {!!description && <RivuzeText style={styles.description}>{description}</RivuzeText>}
        </View>
      )}
      <View style={styles.rest}>
        <RivuzeActivityIndicator size={gridIncrements(12)} />
      </View>
    </View>
  );
}

export const StandardLoadingPage = vbcTrackAnalytics('StandardLoadingPage')(LoadingPage);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
  words: {
    gap: gridIncrements(2),
    marginTop: gridIncrements(8),
    marginHorizontal: gridIncrements(3),
  },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  description: { textAlign: 'center' },
  rest: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
