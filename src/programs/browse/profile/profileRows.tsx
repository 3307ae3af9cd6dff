import { StyleSheet, View } from 'react-native';

import { BaseAdherenceCarousel } from '#programs/adherence';
import type { UserExperimentWrapper } from '#programs/base';
import { ProgramResultsCard } from '#programs/cards';
import { RivuzeCarouselTitle, RowLine } from '#ui/lists';
import type { ScrollingPageListItem } from '#ui/pages';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from './strings';
import { WithdrawnProgram } from './WithdrawnProgram';

type Wrappers = readonly UserExperimentWrapper[];

interface SectionTitleProps {
  title: string;
  count: number;
}

const SectionTitle = (props: SectionTitleProps) => (
  <View style={styles.title}>
    <RivuzeCarouselTitle {...props} />
  </View>
);

const RunningPrograms = () => (
  <View style={styles.running}>
    <BaseAdherenceCarousel alwaysShowCards />
  </View>
);

function createRow(Card: typeof ProgramResultsCard) {
  return function Row({ userExperiment }: { userExperiment: UserExperimentWrapper }) {
    return (
      <View>
        <View style={styles.card}>
          <Card userExperiment={userExperiment} />
        </View>
        <RowLine isSeparatorEnabled />
      </View>
    );
  };
}

const WithdrawnRow = createRow(WithdrawnProgram);
const ResultsRow = createRow(ProgramResultsCard);

const toRows = (component: typeof ResultsRow, programs: Wrappers): ScrollingPageListItem[] =>
  programs.map((userExperiment) => ({
    key: userExperiment.userExperimentInstance.experimentInstanceId,
    component,
    data: { userExperiment },
  }));

/**
 * Lists the running programs: those of the catalog side by side, and then those that it has
 * withdrawn.
 */
export function buildRunningRows(listed: number, withdrawn: Wrappers): ScrollingPageListItem[] {
  const count = listed + withdrawn.length;
  if (count === 0) return [];
  return [
    { key: 'running', component: SectionTitle, data: { title: getString('in_progress'), count } },
    ...(listed > 0 ? [{ key: 'running-cards', component: RunningPrograms }] : []),
    ...toRows(WithdrawnRow, withdrawn),
  ];
}

/** Lists programs that have ended. Each leads to its results. */
export function buildCompletedRows(title: string, completed: Wrappers): ScrollingPageListItem[] {
  if (completed.length === 0) return [];
  return [
    { key: title, component: SectionTitle, data: { title, count: completed.length } },
    ...toRows(ResultsRow, completed),
  ];
}

const styles = StyleSheet.create({
  title: { paddingTop: rivuzeSpacing.small, backgroundColor: rivuzeColorsV2.coreWhite },
  running: { paddingBottom: rivuzeSpacing.base },
  card: { marginHorizontal: rivuzeSpacing.small },
});
