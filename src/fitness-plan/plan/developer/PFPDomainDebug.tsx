import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { usePfpDomain } from '#fitness-plan';
import { unsetBodyScanDismiss } from '#fitness-plan/data';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { PFPUpNextInFeed } from '#fitness-plan/feed';
import {
  PfpAdherenceWidget,
  PfpEditPlan,
  PfpWeeklyPreviewToggleable,
  usePfpUpNextWidget,
} from '#fitness-plan/up-next';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { PFPTestingPageButton } from './PFPTestingPageButton';

/** Shows the plan's widgets, and links to its pages. */
export default function PFPDomainDebug() {
  const hasPlan = usePfpDomain(doesUserHaveActivePlan);
  const { widget: UpNext } = usePfpUpNextWidget();

  return (
    <RivuzeNavigationScrollingChildPage title="Fitness plan">
      <View>
        <PFPTestingPageButton />
      </View>
      <RivuzeButtonTextTransparent
        testID="open-intake-flow"
        title={`open intake flow (${hasPlan ? 'edit plan' : 'FTUE'})`}
        onPress={() => navigate('FitnessIntakeFlow', hasPlan ? { editPlan: true } : undefined)}
      />
      <RivuzeButtonTextTransparent
        testID="open-fitness-plan-page"
        title="open fitness plan page"
        onPress={() => navigate('FitnessHubPage')}
      />
      <PFPUpNextInFeed />
      <View style={styles.box}>
        <PfpAdherenceWidget />
      </View>
      <View style={styles.gutters}>
        <PfpWeeklyPreviewToggleable />
      </View>
      <View style={styles.box}>
        {UpNext ? (
          <UpNext />
        ) : (
          <RivuzeText>PfpUpNextWidget is null because adherence complete</RivuzeText>
        )}
      </View>
      <View style={styles.edit}>
        <PfpEditPlan />
      </View>
      <RivuzeButtonTextTransparent
        testID="reset-dismissed-body-scan"
        title="Reset dismissed body scan"
        onPress={() => void unsetBodyScanDismiss()}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  gutters: { paddingHorizontal: rivuzeSpacing.outsideGutter },
  box: {
    borderWidth: 1,
    borderColor: rivuzeColorsV2.core600,
    margin: rivuzeSpacing.outsideGutter,
    padding: rivuzeSpacing.small,
  },
  edit: { height: 64, alignItems: 'center', justifyContent: 'center' },
});
