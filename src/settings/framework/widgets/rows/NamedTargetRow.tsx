import { navigate, navigateByName } from '#core/navigation';
import { openExternalWebContentWithMetrics } from '#platform/usage';
import { buildSettings } from '#platform/utilities';
import type { SettingSectionItemProps } from '#ui/lists';

import { mapNameToIcon } from './mapNameToIcon';
import NavigationRow from './NavigationRow';

interface NamedTargetRowProps extends SettingSectionItemProps {
  navigateTo: string;
  iconName?: string;
}

function navigateTo({ navigateTo: target, name }: NamedTargetRowProps) {
  if (!target.startsWith('https://')) return navigateByName(target, {});

  if (target.startsWith(buildSettings.get('customerHelpUrl'))) {
    return navigate('RivuzeWebView', { title: name, uri: target });
  }
  openExternalWebContentWithMetrics(target);
}

export default function NamedTargetRow(props: NamedTargetRowProps) {
  return <NavigationRow {...props} icon={mapNameToIcon(props)} onPress={() => navigateTo(props)} />;
}
