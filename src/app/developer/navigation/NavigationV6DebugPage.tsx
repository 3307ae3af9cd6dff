/*
 * Offers two ways to the same intermediary page, by dispatching React Navigation's navigate and
 * push actions. A push adds a page to the stack, while navigate leaves the choice of route to the
 * navigator.
 */
import { CommonActions, StackActions, useNavigation } from '@react-navigation/native';

import { FloatingActionButton } from '#ui/floating-menu';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { Column } from '../parts/DeveloperPage';

const INTERMEDIARY = 'NavigationV6UpgradeIntermediaryPage';

/** Tests navigation by calling the library directly, without the navigation service. */
export default function NavigationV6DebugPage() {
  // The hook needs a navigator above this page.
  const navigation = useNavigation();

  // Column is used directly because DeveloperPage takes no sub-header. The floating button stands
  // beside the scrolling page, not inside it. The first button sends counter 0, which the next
  // page shows as 0; the second sends no parameters, which it shows as "none".
  return (
    <>
      <RivuzeNavigationScrollingChildPage title="React Navigation" subHeader="Nav V6 Debug Page">
        <Column>
          <RivuzeSecondaryButton
            title="Navigates to intermediary page on v6 stack"
            testID="Bttn3"
            onPress={() =>
              navigation.dispatch(CommonActions.navigate(INTERMEDIARY, { counter: 0 }))
            }
          />
          <RivuzeSecondaryButton
            title="Pushes intermediary page on v6 stack"
            testID="Bttn3"
            onPress={() => navigation.dispatch(StackActions.push(INTERMEDIARY))}
          />
        </Column>
      </RivuzeNavigationScrollingChildPage>
      <FloatingActionButton />
    </>
  );
}
