import ListChecks from 'lucide-react-native/icons/list-checks';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { IcoSave, IcoSearch } from '#programs/pictures';
import { RivuzeScrollTabs, RivuzeSmallImageButton } from '#ui/buttons';
import { RivuzeHeaderParent } from '#ui/headers';
import { wrapSvgWithColor } from '#ui/icons';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import type { DomainTabMetadata } from './domainTabs';
import { useIsSearchEnabled } from './gates';
import { getString } from './strings';

const IcoYourPrograms = wrapSvgWithColor(ListChecks, rivuzeColorsV2.brand600);

interface BrowseHeaderProps {
  tabs: readonly DomainTabMetadata[];
  selectedTabIndex: number;
  onTabPress: (tab: DomainTabMetadata) => void;
}

/** Links to the person's own contents, above the domains. */
export function BrowseHeader({ tabs, selectedTabIndex, onTabPress }: BrowseHeaderProps) {
  const hasSearch = useIsSearchEnabled();

  return (
    <View style={styles.header}>
      <RivuzeHeaderParent
        title={getString('title')}
        headerLeft={
          <RivuzeSmallImageButton
            imageSource={IcoYourPrograms}
            accessibilityLabel={getString('your_programs')}
            onPress={() => navigate('MyLabsProfilePage')}
          />
        }
        headerRight={
          <View style={styles.buttons}>
            {hasSearch && (
              <RivuzeSmallImageButton
                imageSource={IcoSearch}
                accessibilityLabel={getString('search')}
                onPress={() => navigate('RiDezSearchPage')}
              />
            )}
            <RivuzeSmallImageButton
              imageSource={IcoSave}
              accessibilityLabel={getString('saved_list')}
              onPress={() => navigate('MyLabsSavedListIndex')}
            />
          </View>
        }
      />
      <RivuzeScrollTabs
        tabs={tabs}
        selectedTabIndex={selectedTabIndex}
        onTabPressCallback={(_, tab) => onTabPress(tab)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { borderBottomWidth: 1, borderBottomColor: rivuzeColorsV2.core300 },
  buttons: { flexDirection: 'row', gap: rivuzeSpacing.base },
});
