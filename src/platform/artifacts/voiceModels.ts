export const AssetManagerKeys = { ANDROID_MODELS: 'vbm-models-android' } as const;

export const ARVEXModelNames = {
  EMOTION_ASRACO: 'emotion_asraco',
  FIRST_STAGE_VAD: 'first_stage_vad',
  SPEAKER_ID_EMBEDDING_GENERATION: 'speaker_id_embedding_generation',
  SPEAKER_ID_EMBEDDING_MATCHER: 'speaker_id_embedding_matcher',
  VAD: 'vad',
} as const;

/** The version of the voice models, which are published together. */
export const MODEL_VERSION = '1.0.0';

export const ARVEX_CONSTS = {
  LOG_TAG: 'ARVEX_MANAGER',
  EMOTION_ASRACO_ANDROID_VERSION: MODEL_VERSION,
  FIRST_STAGE_VAD_ANDROID_VERSION: MODEL_VERSION,
  SPEAKER_ID_EMBEDDING_GENERATION_ANDROID_VERSION: MODEL_VERSION,
  SPEAKER_ID_EMBEDDING_MATCHER_ANDROID_VERSION: MODEL_VERSION,
  VAD_ANDROID_VERSION: MODEL_VERSION,
} as const;

/** The directories of downloaded models on the phone. */
export const DirNames = {
  ASSETS: 'assets',
  ASSET_DELIVERY: 'AssetDeliveryService',
  DOMAIN_FOLDER_NAME: 'VBM',
} as const;
