import { getString } from '#programs/base';
import { RiDezEmptyScene } from '#programs/pictures';
import { PageMessage } from '#ui/pages';

interface NoActiveProgramsContainerProps {
  switchToBrowseCallback: () => void;
  /** Results follow, and are to be seen without scrolling. */
  hasResults?: boolean;
}

/** Where the programs will be, and the way to a first one. */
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
