import { useMemo } from 'react';
import { StyleSheet } from 'react-native';

import { useManagerSnapshot, type PresentableDataManager } from '#home/feed';
import { RivuzeHeaderParent } from '#ui/headers';
import { RivuzeAccessoryRefreshControl, RivuzeScrollingPageList } from '#ui/pages';
import { rivuzeColorsV2 } from '#ui/tokens';

import { EmptyHub, LoadingHub } from './placeholders';
import { getString } from './strings';
import { useDomainHub } from './useDomainHub';

const LOADING = [{ key: 'loading-hub', component: LoadingHub }];

/** The person's health data, domain by domain. */
export function DomainHubPage({ manager }: { manager: PresentableDataManager }) {
  const items = useDomainHub(manager);
  const { phase } = useManagerSnapshot(manager);
  const empty = useMemo(
    () => [{ key: 'empty-hub', component: EmptyHub, data: { manager } }],
    [manager],
  );
  const placeholder = phase === 'collected' ? empty : LOADING;

  return (
    <RivuzeScrollingPageList
      testID="domain-hub-page"
      header={<RivuzeHeaderParent title={getString('domain_hub_title')} />}
      listData={items.length > 0 ? items : placeholder}
      containerStyle={styles.behindCards}
      refreshControl={<RivuzeAccessoryRefreshControl />}
      overrideListProps={{ style: styles.behindCards }}
    />
  );
}

const styles = StyleSheet.create({
  behindCards: { backgroundColor: rivuzeColorsV2.alternateBackground },
});
