import { View } from 'react-native';

import { getManifests } from '#core/manifest';
import { navigateByName } from '#core/navigation';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RivuzeListItem, RowList } from '#ui/lists';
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
          <RowList>
            {pages.map((page) => (
              <RivuzeListItem key={page} name={page} onPress={() => navigateByName(page)} />
            ))}
          </RowList>
        </View>
      ))}
    </RivuzeNavigationScrollingChildPage>
  );
}
