import { StyleSheet, View } from 'react-native';

import { AdherenceWidgetV2, DailyMedia } from '#programs/adherence';
import type { ProgramDetailComponents, UserExperimentWrapper } from '#programs/base';
import { getAllAdherenceDays } from '#programs/data';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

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
  const { adherenceCollectionType: collectionType, adherencePrompt } = content;
  const { dailyMediaAssets, segmentMediaAssets } = content;
  const program = { collectionType, adherencePrompt, dailyMediaAssets, segmentMediaAssets };
  const days = wrapper.adherence ? getAllAdherenceDays(wrapper.adherence) : [];
  if (days.length === 0) return null;

  return (
    <View style={styles.section}>
      {!isOver && collectionType === 'MEDIA' && (
        <DailyMedia
          userExperimentWrapper={wrapper}
          catalogExperiment={program}
          requestPauseHook={shouldPauseAllMedia}
        />
      )}
      <RivuzeText role="heading" aria-level={3} style={styles.question}>
        {adherencePrompt}
      </RivuzeText>
      <AdherenceWidgetV2
        userExperimentWrapper={wrapper}
        catalogExperiment={program}
        renderWeekPickerOnTop={days.length > DAYS_IN_WEEK || undefined}
        isReadyOnly={isOver}
        // Yesterday can be corrected before today is over.
        isAdherencePromptDismissLinkVisible
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: rivuzeSpacing.base, paddingVertical: rivuzeSpacing.base },
  question: {
    ...rivuzeFontsV2.h4,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.brandText,
  },
});
