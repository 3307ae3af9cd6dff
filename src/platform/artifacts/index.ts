export {
  ArvexKeyVersions,
  ArvexManagerKeys,
  BodyModelArtifactClient,
  type BodyModelArtifactRequest,
} from './BodyModelArtifactClient';
export { VoiceModelArtifactClient } from './VoiceModelArtifactClient';
export { ARVEX_CONSTS, ARVEXModelNames, AssetManagerKeys, DirNames } from './voiceModels';
