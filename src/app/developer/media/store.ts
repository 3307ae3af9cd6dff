import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';

interface MediaMetadataState {
  /**
   * The ids as typed on a debug page. Both pages show the same ones, so that their answers can be
   * compared.
   */
  readonly debugAssetIds: string;
}

export function setDebugAssetIds(debugAssetIds: string) {
  return { type: 'SET_MEDIA_METADATA_DEBUG_ASSET_IDS', payload: { debugAssetIds } } as const;
}

export const mediaMetadataActionCreators = { setDebugAssetIds };

type MediaMetadataActionCreators = typeof mediaMetadataActionCreators;

const handlers: ActionHandlers<MediaMetadataState, ActionOf<MediaMetadataActionCreators>> = {
  SET_MEDIA_METADATA_DEBUG_ASSET_IDS: (state, { payload }) => ({ ...state, ...payload }),
};

export const { reducer, shouldHandleAction } = createSliceReducer({ debugAssetIds: '' }, handlers);

declare module '#core/store' {
  interface DomainSlices {
    mediaMetadataClientDomain: MediaMetadataState;
  }
  interface DomainActionCreators extends MediaMetadataActionCreators {}
}
