import { back } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeScrollingChildPage, type RivuzeScrollingChildPageProps } from '#ui/pages';

interface ClaimEditChildPageProps extends Pick<
  RivuzeScrollingChildPageProps,
  'refreshControl' | 'testID' | 'children'
> {
  pageTitle: string;
  /** Replaces the back button's usual action. */
  onHeaderLeftArrowPressed?: () => void;
}

/** The frame of the pages about a person's claims. Its content needs its own margins. */
export function ClaimEditChildPage({
  pageTitle,
  onHeaderLeftArrowPressed = back,
  ...page
}: ClaimEditChildPageProps) {
  return (
    <RivuzeScrollingChildPage
      {...page}
      headerMode="Scrolling"
      title={pageTitle}
      headerLeft={<RivuzeHeaderBackButton onPress={onHeaderLeftArrowPressed} />}
    />
  );
}
