import { back } from '#core/navigation';
import { RivuzeHeaderBackButton } from '#ui/headers';
import { RivuzeScrollingChildPage, type RivuzeScrollingChildPageProps } from '#ui/pages';

interface ClaimEditChildPageProps extends Pick<
  RivuzeScrollingChildPageProps,
  'refreshControl' | 'testID' | 'children'
> {
  pageTitle: string;
  /** In place of going back one page. */
  onHeaderLeftArrowPressed?: () => void;
}

/** The frame of the pages about a person's claims. Its content brings the gutters. */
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
