export { encodeArtifactFilter } from './artifactService';
export {
  ArvexKeyVersions,
  ArvexManagerKeys,
  BodyModelArtifactClient,
} from './BodyModelArtifactClient';
export { VoiceModelArtifactClient } from './VoiceModelArtifactClient';
export { ARVEX_CONSTS, ARVEXModelNames, AssetManagerKeys, DirNames } from './voiceModels';
