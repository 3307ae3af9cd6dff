import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

export default function GryphInterventionsDebugPage() {
  return (
    <RivuzeDeveloperPage title="Interventions">
      <RivuzeText>Interventions Debug Page</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
