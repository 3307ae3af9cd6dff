export { RivuzeAsset, type RivuzeAssetProps } from './RivuzeAsset';
export { RivuzeFixedSkeletonLoading } from './skeleton/RivuzeFixedSkeletonLoading';
export { RivuzeSkeletonLoading } from './skeleton/RivuzeSkeletonLoading';
export { SKELETON_LOADING_TEST_ID } from './skeleton/RivuzeSkeletonLoadingContainer';
export { RivuzeActivityIndicator } from './spinners/RivuzeActivityIndicator';
export { RivuzeLoadingSpinnerModal } from './spinners/RivuzeLoadingSpinnerModal';
export { RivuzeSpinnerLoading } from './spinners/RivuzeSpinnerLoading';
export { RivuzeStaticSizeLoadingSpinner } from './spinners/RivuzeStaticSizeLoadingSpinner';
export { SyncSpinnerView } from './spinners/SyncSpinnerView';
