import { emptyDao } from './placeholder';

export const activeExperimentsDao = emptyDao('activeUserExperimentsDao');
export const activeProgramComponentsDao = emptyDao('activeProgramComponentsDao');
export const completedExperimentsDao = emptyDao('completedUserExperimentsDao');
export const completedProgramComponentsDao = emptyDao('completedProgramComponentsDao');
export const completedHealthSessionsDao = emptyDao('completedHealthSessionsDao');
