/*
 * Lays out a scrolling page of collapsible sections with tools for debugging. Most of the buttons
 * come as lists from the section modules and are drawn by one shared component, so a new button
 * belongs in its list rather than here. The demos of the plan's card and of the components are
 * components of their own.
 */
import { StyleSheet, View } from 'react-native';

import { CollapseSection, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { DebugButtons } from './parts/DebugButtons';
import { ComponentDemos } from './sections/ComponentDemos';
import { dataManagementButtons } from './sections/dataManagement';
import { deepLinkButtons, navigationButtons } from './sections/navigation';
import { networkCallButtons } from './sections/networkCalls';
import { PlanCardDemo } from './sections/PlanCardDemo';

/**
 * The tests open the sections by their names, such as "Network calls" or "Components", so a
 * changed name must be changed there too.
 */
export default function LabsDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Debug pages">
      <View style={styles.introduction}>
        <RivuzeText>These pages may help for manually debugging issues in the app.</RivuzeText>
        <RivuzeText>What a button finds is shown, or written to the log.</RivuzeText>
      </View>
      <CollapseSection name="Data management">
        <DebugButtons buttons={dataManagementButtons} />
      </CollapseSection>
      <CollapseSection name="Network calls">
        <DebugButtons buttons={networkCallButtons} />
      </CollapseSection>
      <CollapseSection name="Navigation">
        <DebugButtons buttons={navigationButtons} />
        <PlanCardDemo />
      </CollapseSection>
      <CollapseSection name="Components">
        <ComponentDemos />
      </CollapseSection>
      <CollapseSection name="Deep linking">
        <DebugButtons buttons={deepLinkButtons} />
      </CollapseSection>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  introduction: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
});
