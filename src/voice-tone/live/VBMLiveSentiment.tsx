import { withLiveTabNavigation } from '#ui/pages';

import NotBuiltYet from '../NotBuiltYet';
import { vbmL10n } from '../strings';

export default withLiveTabNavigation(NotBuiltYet, vbmL10n.getString('vbm_domain_name'));
