import { getString } from '#programs/base';
import { RiDezEmptyScene } from '#programs/pictures';
import { PageMessage } from '#ui/pages';

interface NoActiveProgramsContainerProps {
  switchToBrowseCallback: () => void;
  /** Whether results follow. They should be visible without scrolling. */
  hasResults?: boolean;
}

/** Shown while there are no programs, with a link to the catalog. */
export const NoActiveProgramsContainer = ({
  switchToBrowseCallback,
  hasResults = false,
}: NoActiveProgramsContainerProps) => (
  <PageMessage
    picture={hasResults ? undefined : RiDezEmptyScene}
    title={getString('ridez_inspiration')}
    text={getString('ridez_inspiration_text')}
    action={{
      title: getString('ridez_find_workshop'),
      onPress: switchToBrowseCallback,
      testID: 'find-a-workshop-link',
    }}
  />
);
