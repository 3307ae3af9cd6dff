import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AdherenceWidgetV2, AudioDJBottomSheet, DailyMedia } from '#programs/adherence';
import {
  getString,
  type ProgramDetailComponents,
  type UserExperimentWrapper,
} from '#programs/base';
import { getAllAdherenceDays } from '#programs/data';
import { MediaMetadataText, MusicDJButton } from '#programs/page-parts';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { DetailPageMetrics } from '../detailPage';

interface ProgramDaysProps {
  content: ProgramDetailComponents;
  wrapper: UserExperimentWrapper;
  /** The results page corrects the answers of a program that has ended. */
  isOver: boolean;
  shouldPauseAllMedia: boolean;
}

const DAYS_IN_WEEK = 7;

/** Today's film or sound, today's question, and how the other days went. */
export function ProgramDays({ content, wrapper, isOver, shouldPauseAllMedia }: ProgramDaysProps) {
  const [isMusicExplained, setIsMusicExplained] = useState(false);
  const { adherenceCollectionType: collectionType, adherencePrompt } = content;
  const { dailyMediaAssets, segmentMediaAssets } = content;
  const program = { collectionType, adherencePrompt, dailyMediaAssets, segmentMediaAssets };
  const days = wrapper.adherence ? getAllAdherenceDays(wrapper.adherence) : [];
  if (days.length === 0) return null;
  // Of a program that the catalog has withdrawn, the phone may not know the question.
  const isReadOnly = isOver || !adherencePrompt;

  const done = days.filter(({ outcome }) => outcome.outcomeState === 'ADHERED').length;
  return (
    <View style={styles.section}>
      {!isOver && collectionType === 'MEDIA' && (
        <>
          <View style={styles.aboveMedia}>
            <MediaMetadataText mediaAsset={(dailyMediaAssets ?? segmentMediaAssets)?.[0]} />
            <MusicDJButton onPress={() => setIsMusicExplained(true)} />
          </View>
          <DailyMedia
            userExperimentWrapper={wrapper}
            catalogExperiment={program}
            requestPauseHook={shouldPauseAllMedia}
            onSelect={(isForToday) =>
              DetailPageMetrics.recordCounter(
                'AdherenceCarousel',
                'MediaCorrectlySelected',
                Number(isForToday),
              )
            }
          />
          <AudioDJBottomSheet
            isVisible={isMusicExplained}
            onDismiss={() => setIsMusicExplained(false)}
          />
        </>
      )}
      <RivuzeText role="heading" aria-level={3} style={styles.question}>
        {isReadOnly
          ? getString('ridez_results_adherence_summary', { count: done, total: days.length })
          : adherencePrompt}
      </RivuzeText>
      <AdherenceWidgetV2
        userExperimentWrapper={wrapper}
        catalogExperiment={program}
        renderWeekPickerOnTop={days.length > DAYS_IN_WEEK || undefined}
        isReadyOnly={isReadOnly}
        // Yesterday can be corrected before today is over.
        isAdherencePromptDismissLinkVisible
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.base },
  aboveMedia: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  question: {
    ...rivuzeFontsV2.h4,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brandText,
  },
});
