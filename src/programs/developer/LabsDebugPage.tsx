import { CollapseSection, RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

import { DebugButtons } from './parts/DebugButtons';
import { ComponentDemos } from './sections/ComponentDemos';
import { dataManagementButtons } from './sections/dataManagement';
import { deepLinkButtons, navigationButtons } from './sections/navigation';
import { networkCallButtons } from './sections/networkCalls';
import { PlanCardDemo } from './sections/PlanCardDemo';

export default function LabsDebugPage() {
  return (
    <RivuzeDeveloperPage title="Debug pages">
      <RivuzeText>These pages may help for manually debugging issues in the app.</RivuzeText>
      <RivuzeText>What a button finds is shown, or written to the log.</RivuzeText>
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
    </RivuzeDeveloperPage>
  );
}
