import { StyleSheet, View } from 'react-native';

import { usePageHandle } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { ErrorPicture } from '#ui/icons';
import { ErrorMessage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { BraskCommonButton } from '../../parts/pieces';
import { braskLocalization } from '../../strings';
import { BraskInsightTopImprovement } from '../widgets';

const { getString } = braskLocalization;

function NoAssessment() {
  const page = usePageHandle();

  return (
    <View style={styles.page}>
      <View style={styles.words}>
        <BraskInsightTopImprovement width={PICTURE_SIZE} height={PICTURE_SIZE} />
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {getString('results_none_title')}
        </RivuzeText>
        <RivuzeText style={styles.text}>{getString('results_none')}</RivuzeText>
      </View>
      <BraskCommonButton
        title={getString('results_none_button')}
        onPress={() => page.popTo('BraskMainPageWrapper', { pageToShow: 'WelcomePage' })}
      />
    </View>
  );
}

interface MissingResultProps {
  /** The page was opened for a result that can't be had. */
  hasFailed?: boolean;
  onTryAgain: () => void;
}

/** In place of the scores: there are none, or none could be loaded. */
export function MissingResult({ hasFailed, onTryAgain }: MissingResultProps) {
  const error = useStoreSelector(
    ({ braskDomain }) => braskDomain?.sessionDataResultsState.sessionDataResultsError,
  );
  if (!hasFailed && !error) return <NoAssessment />;
  return (
    <ErrorMessage
      picture={ErrorPicture}
      title={getString('results_failed_title')}
      message={getString('results_failed')}
      onTryAgain={onTryAgain}
    />
  );
}

const PICTURE_SIZE = 176;

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: rivuzeSpacing.medium, padding: rivuzeSpacing.outsideGutter },
  words: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
