import { StyleSheet } from 'react-native';

import { usePageParams } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

export default function MyTeamHelloWorld() {
  const { name } = usePageParams<'MyTeamHelloWorld'>();

  return (
    <RivuzeNavigationScrollingChildPage title="Identity">
      <RivuzeText style={styles.greeting}>Hello, {name}</RivuzeText>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({ greeting: { padding: rivuzeSpacing.outsideGutter } });
