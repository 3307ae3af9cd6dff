/*
 * Lists the pages of this folder's stack and puts the feature gate section below them. A press on
 * an item navigates to the page that its entry names.
 */
import { navigate } from '#core/navigation';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { Column } from '../parts/DeveloperPage';
import { MireoLiteFeatureGateSection } from './MireoLiteFeatureGateSection';

/**
 * The first element has to be a name that ScopexNavigator registers. It is also the list key, so
 * no page can stand here twice.
 */
const PAGES = [
  ['NDPDebugPage', 'Data pipeline event log', 'Every step from band to cloud'],
  ['ScopexSleepEvents', 'Sleep events', 'Those that mention sleep'],
  ['ScopexActivityEvents', 'Activity events', 'Those that mention activity'],
] as const;

export default function ScopexIndexPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Scopex">
      {PAGES.map(([page, name, description]) => (
        <RivuzeListItem
          key={page}
          name={name}
          description={description}
          onPress={() => navigate(page)}
        />
      ))}
      <Column>
        <MireoLiteFeatureGateSection />
      </Column>
    </RivuzeNavigationScrollingChildPage>
  );
}
