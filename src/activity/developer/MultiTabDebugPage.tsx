import { Fragment, memo, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { back } from '#core/navigation';
import { RivuzePaginationTabs } from '#ui/buttons';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeChildPageContainer } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

interface MultiTabDebugPageProps {
  title: string;
  /** The tabs. The page itself doesn't scroll, so a long tab needs its own scroll view. */
  pageDefinitions: readonly { title: string; key: string; content: ReactNode }[];
}

export const MultiTabDebugPage = memo(function MultiTabDebugPage(props: MultiTabDebugPageProps) {
  const { pageDefinitions } = props;
  const [selectedIndex, setSelectedIndex] = useState(0);
  const selected = pageDefinitions[selectedIndex];

  return (
    <RivuzeChildPageContainer
      title={props.title}
      headerLeft={<RivuzeHeaderBackButton onPress={() => back()} />}
    >
      <RivuzePaginationTabs
        options={pageDefinitions.map(({ title, key }) => ({ title, value: key, testID: title }))}
        selectedIndex={selectedIndex}
        onTabSelect={setSelectedIndex}
        containerStyle={styles.tabs}
        buttonStyle={styles.tab}
      />
      <Fragment key={selected?.key}>{selected?.content}</Fragment>
    </RivuzeChildPageContainer>
  );
});

const styles = StyleSheet.create({
  tabs: { marginVertical: rivuzeSpacing.base, marginHorizontal: rivuzeSpacing.outsideGutter },
  // Tabs are as wide as their titles need, as equal shares would cut off long ones.
  tab: { flex: 0, flexBasis: 'auto', flexGrow: 1, flexShrink: 1 },
});
