/*
 * Draws the card about adherence: a large count of done days on top and the adherence widget below
 * it. Both read the same user experiment, and the widget also needs the catalog's components. The
 * widget's own values, hint, progress and streak are switched off, which leaves the count as the
 * headline.
 */
import { StyleSheet, View } from 'react-native';

import { AdherenceWidgetV2 } from '#programs/adherence';
import { getString, type ProgramComponents, type UserExperimentWrapper } from '#programs/base';
import { countAllDone } from '#programs/data';
import { LabCountShadow } from '#programs/pictures';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ResultCard } from './ResultCard';

const adherenceAsMetricCardTestId = 'adherence-as-metric-card';

interface AdherenceCardProps {
  userExperiment: UserExperimentWrapper;
  catalogExperiment: ProgramComponents;
}

/** Shows how many days were done, and which. */
export const AdherenceCard = ({ userExperiment, catalogExperiment }: AdherenceCardProps) => (
  <ResultCard testID={adherenceAsMetricCardTestId} title={getString('ridez_days_completed')}>
    <View style={styles.count}>
      <RivuzeText style={styles.figure}>{countAllDone(userExperiment.adherence)}</RivuzeText>
      <LabCountShadow width={SHADOW_WIDTH} height={rivuzeSpacing.small} />
    </View>
    <AdherenceWidgetV2
      userExperimentWrapper={userExperiment}
      catalogExperiment={catalogExperiment}
      isAdherenceValueVisible={false}
      isHintVisible={false}
      isAdherenceProgressVisible={false}
      isAdherenceStreakVisible={false}
      isReadyOnly
      activeWeekIndex={0}
      renderWeekPickerOnTop
      containerStyle={styles.widget}
    />
  </ResultCard>
);

const SHADOW_WIDTH = 64;

/**
 * The count block is only as wide as its widest child, so the shadow is centred under the figure
 * and not under the card. The widget's automatic top margin takes up spare height, which keeps it
 * at the bottom of a taller card.
 */
const styles = StyleSheet.create({
  count: { alignSelf: 'flex-start', alignItems: 'center' },
  figure: { ...rivuzeFontsV2.numberHuge, color: rivuzeColorsV2.numbersLightBackground },
  widget: { marginHorizontal: 0, marginTop: 'auto' },
});
