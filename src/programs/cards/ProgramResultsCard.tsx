import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import {
  getString,
  useLabDomain,
  type AdherenceRecord,
  type UserExperimentWrapper,
} from '#programs/base';
import { countDays } from '#programs/data';
import { LabClipboard } from '#programs/pictures';
import { extendsBaseProps } from '#ui/base';
import { CaretIcon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { describePeriod } from './describePeriod';
import { getPressedStyle } from './getPressedStyle';

interface ProgramResultsCardProps {
  userExperiment: UserExperimentWrapper;
}

interface ProgramCardProps extends ProgramResultsCardProps {
  title?: string;
  onPress: () => void;
}

function describeDays(adherence: AdherenceRecord): string {
  const { count, total } = countDays(adherence);
  return getString('ridez_results_adherence_summary', { count, total });
}

/** Shows one time that a program was followed: its dates, and how many days were done. */
export function ProgramCard({ title, userExperiment, onPress }: ProgramCardProps) {
  const { adherence } = userExperiment;

  return (
    <Pressable
      {...extendsBaseProps({ accessibilityRole: 'button' })}
      onPress={onPress}
      style={getPressedStyle(styles.card)}
    >
      <LabClipboard width={rivuzeSpacing.xxl} height={rivuzeSpacing.xl} />
      <View style={styles.words}>
        {!!title && (
          <RivuzeText numberOfLines={1} style={styles.title}>
            {title}
          </RivuzeText>
        )}
        <RivuzeText style={styles.fact}>{describePeriod(userExperiment)}</RivuzeText>
        {adherence && (
          <RivuzeText numberOfLines={1} style={styles.fact}>
            {describeDays(adherence)}
          </RivuzeText>
        )}
      </View>
      <CaretIcon width={rivuzeSpacing.base} height={rivuzeSpacing.base} />
    </Pressable>
  );
}

/** A program that has ended. The card opens its results. */
export function ProgramResultsCard({ userExperiment }: ProgramResultsCardProps) {
  const { experimentId, experimentInstanceId } = userExperiment.userExperimentInstance;
  const title = useLabDomain(
    (lab) => lab.completedProgramContentIdsToProgramComponents[experimentId]?.contentTitle,
  );
  return (
    <ProgramCard
      title={title ?? getString('ridez_program_without_title')}
      userExperiment={userExperiment}
      onPress={() => navigate('RiDezResultsPage', { experimentInstanceId })}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.base,
  },
  words: { flex: 1 },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText },
  fact: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
});
