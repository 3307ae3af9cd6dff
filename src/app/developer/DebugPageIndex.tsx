import { View } from 'react-native';

import { getManifests } from '#core/manifest';
import { navigateByName } from '#core/navigation';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

function listDomains() {
  return getManifests()
    .map(({ name, debugPages }) => ({
      domain: name,
      pages: Object.keys(debugPages)
        .filter((page) => page !== 'DebugPageIndex')
        .sort(),
    }))
    .filter(({ pages }) => pages.length > 0);
}

export default function DebugPageIndex() {
  return (
    <RivuzeNavigationScrollingChildPage title="Developer pages" testID="debug-page-index">
      {listDomains().map(({ domain, pages }) => (
        <View key={domain} role="group" aria-label={domain}>
          <RivuzeSectionHeaderEmphasized title={domain} />
          {pages.map((page, index) => (
            <RivuzeListItem
              key={page}
              name={page}
              isSeparatorEnabled={index < pages.length - 1}
              onPress={() => navigateByName(page)}
            />
          ))}
        </View>
      ))}
    </RivuzeNavigationScrollingChildPage>
  );
}
