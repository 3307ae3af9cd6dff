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

// Props of a scrolling page with its header. `style` is for the header, `testID` for the page.
type WithHeader<Header> = ScrollingProps & Omit<Header, 'animationValue'>;

export type RivuzeScrollingChildPageProps = WithHeader<RivuzeHeaderChildProps>;

interface BackProps {
  /** The page's handle. It isn't needed, because the page finds its own. */
  navigation?: PageHandle;
  onBackButtonPressOverride?: () => void;
}

/** A scrolling page that is the first of its tab. */
export function RivuzeScrollingParentPage({ testID, ...props }: WithHeader<RivuzeHeaderProps>) {
  return (
    <RivuzeScrollingPage
      {...props}
      testID={testID}
      renderHeader={(header) => <RivuzeHeaderParent {...props} {...header} />}
    />
  );
}

/** A scrolling page below a tab's first. It only has the buttons that it is given. */
export function RivuzeScrollingChildPage({ testID, ...props }: RivuzeScrollingChildPageProps) {
  return (
    <RivuzeScrollingPage
      {...props}
      testID={testID}
      renderHeader={(header) => <RivuzeHeaderChild {...props} {...header} />}
    />
  );
}

/** The usual scrolling page. It has a back button whenever there is a page to go back to. */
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
  // This redraws the page when it comes to the front, because the stack may have changed meanwhile.
  useIsPageFocused();

  const backButton = shouldShowBackButton(navigation) && (
    <RivuzeHeaderBackButton onPress={onBackButtonPressOverride ?? navigation?.goBack} />
  );
  return (
    <RivuzeHeaderChild {...props} headerLeft={headerLeft === undefined ? backButton : headerLeft} />
  );
}
