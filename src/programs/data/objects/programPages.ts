import { dispatch, getActionCreators } from '#core/store';
import { getLabDomain, type LabDomainState, type ProgramDetailComponents } from '#programs/base';
import { ProgramDetailComponents as ProgramPage, readableRecordOf } from '#programs/schemas';

import { programIdsOf } from './getUpdatedProgramComponents';
import { keepInCache, storedAsItIs, whenRestored } from './restoring';

const keep = (pages: LabDomainState['programPages']) =>
  dispatch(getActionCreators().updateProgramPages(pages));

/** With those of the programs that run. Somebody may start the one that they are looking at. */
export async function keepProgramPage(page: ProgramDetailComponents): Promise<void> {
  const { lifetime } = getLabDomain();
  await whenRestored();
  const labDomain = getLabDomain();
  if (labDomain.lifetime !== lifetime) return;
  const { activeUserExperimentWrappers, programPages } = labDomain;
  const running = programIdsOf(activeUserExperimentWrappers);
  const others = Object.entries(programPages).filter(([contentId]) => running.includes(contentId));
  keep({ ...Object.fromEntries(others), [page.contentIdentifier.contentId]: page });
}

keepInCache({
  key: 'programPages',
  version: () => 1,
  ...storedAsItIs<LabDomainState['programPages']>(readableRecordOf('program pages', ProgramPage)),
  getSource: ({ programPages }) => programPages,
  restore: keep,
});
