export { oobeOtaManager, setOptionalOtaAccepted, shouldShowOtaCheckPage } from './placeholder';
