import { RivuzeText } from '#ui/text';

import { getString } from '../strings';

export default function PageWithoutProps() {
  return <RivuzeText>{getString('no_props')}</RivuzeText>;
}
