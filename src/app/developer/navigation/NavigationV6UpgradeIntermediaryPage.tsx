/*
 * Shows the counter it was opened with and can push a further copy of itself with the next number,
 * so each copy in such a chain can be told apart.
 */
import { StackActions, useNavigation } from '@react-navigation/native';

import { navigate, usePageParams } from '#core/navigation';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { DeveloperPage } from '../parts/DeveloperPage';
import { InfoText } from '../parts/texts';

export default function NavigationV6UpgradeIntermediaryPage() {
  const navigation = useNavigation();
  // A missing counter counts as 0, so the next page gets 1. The text "4" leads to 5, where adding
  // 1 without Number would give "41".
  const { counter } = usePageParams<'NavigationV6UpgradeIntermediaryPage'>();
  // A link's query passes the counter as text.
  const next = { counter: Number(counter ?? 0) + 1 };

  return (
    <DeveloperPage title="Intermediary page">
      <InfoText name="Counter" value={counter ?? 'none'} />
      <RivuzeSecondaryButton
        title="Push another"
        onPress={() =>
          navigation.dispatch(StackActions.push('NavigationV6UpgradeIntermediaryPage', next))
        }
      />
      <RivuzeSecondaryButton title="Go to the home tab" onPress={() => navigate('Feed')} />
    </DeveloperPage>
  );
}
