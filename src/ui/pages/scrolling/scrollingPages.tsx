import { type PageHandle, useIsPageFocused, useOptionalPageHandle } from '#core/navigation';
import {
  RivuzeHeaderBackButton,
  RivuzeHeaderChild,
  type RivuzeHeaderChildProps,
  RivuzeHeaderParent,
  type RivuzeHeaderProps,
  shouldShowBackButton,
} from '#ui/headers';

import { RivuzeScrollingPage, type ScrollingProps } from './RivuzeScrollingPage';

// `style` is the header's, `testID` the page's.
type WithHeader<Header> = ScrollingProps & Omit<Header, 'animationValue'>;

export type RivuzeScrollingChildPageProps = WithHeader<RivuzeHeaderChildProps>;

interface BackProps {
  /** The page finds its own. */
  navigation?: PageHandle;
  onBackButtonPressOverride?: () => void;
}

/** A tab's first page. */
export function RivuzeScrollingParentPage({ testID, ...props }: WithHeader<RivuzeHeaderProps>) {
  return (
    <RivuzeScrollingPage
      {...props}
      testID={testID}
      renderHeader={(header) => <RivuzeHeaderParent {...props} {...header} />}
    />
  );
}

/** A page below it, with no button but those that it is given. */
export function RivuzeScrollingChildPage({ testID, ...props }: RivuzeScrollingChildPageProps) {
  return (
    <RivuzeScrollingPage
      {...props}
      testID={testID}
      renderHeader={(header) => <RivuzeHeaderChild {...props} {...header} />}
    />
  );
}

/** The usual page: it has a back button whenever there is a page to go back to. */
export function RivuzeNavigationScrollingChildPage({
  testID,
  ...props
}: RivuzeScrollingChildPageProps & BackProps) {
  return (
    <RivuzeScrollingPage
      {...props}
      testID={testID}
      renderHeader={(header) => <HeaderWithWayBack {...props} {...header} />}
    />
  );
}

function HeaderWithWayBack(props: RivuzeHeaderChildProps & BackProps) {
  const ownPage = useOptionalPageHandle();
  const { navigation = ownPage, onBackButtonPressOverride, headerLeft } = props;
  // Asks again when the page comes to the front: the stack may have changed meanwhile.
  useIsPageFocused();

  const backButton = shouldShowBackButton(navigation) && (
    <RivuzeHeaderBackButton onPress={onBackButtonPressOverride ?? navigation?.goBack} />
  );
  return (
    <RivuzeHeaderChild {...props} headerLeft={headerLeft === undefined ? backButton : headerLeft} />
  );
}
