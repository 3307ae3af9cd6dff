import { navigate } from '#core/navigation';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { getString } from './strings';

export default function LegalAndCompliancePage() {
  return (
    <RivuzeNavigationScrollingChildPage title={getString('settings_legal_title')}>
      <RivuzeListItem
        name={getString('settings_legal_orvel_legal_notice')}
        description={getString('settings_legal_orvel_legal_notice_description')}
        onPress={() => navigate('AppLegalNotices')}
      />
    </RivuzeNavigationScrollingChildPage>
  );
}
