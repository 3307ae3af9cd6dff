export { RivuzeBackgroundGradientContainer } from './boxes/RivuzeBackgroundGradientContainer';
export { FadingBand } from './boxes/FadingBand';
export { RivuzeBleedShadow } from './boxes/RivuzeBleedShadow';
export { RivuzeCard, rivuzeCardStyles } from './boxes/RivuzeCard';
export { type ColumnConfig, RivuzeColumnLayout } from './boxes/RivuzeColumnLayout';
export { RivuzeSeparatorView } from './boxes/RivuzeSeparatorView';
export { RivuzeShadow } from './boxes/RivuzeShadow';

export { RivuzeAnimatedHeight } from './motion/RivuzeAnimatedHeight';
export { RivuzeAnimatedOpacity } from './motion/RivuzeAnimatedOpacity';
export { RivuzeCollapseContainer } from './motion/RivuzeCollapseContainer';
export { RivuzeContentProcessingFadeAnimation } from './motion/RivuzeContentProcessingFadeAnimation';
export { easeTo } from './motion/easeTo';

export { DeferredPageRendering } from './deferred/DeferredPageRendering';
export { DeferredFrameRendering, DeferredTimeRendering } from './deferred/DeferredRendering';
export { useDeferredTimeRendering } from './deferred/readiness';

export { InView } from './visibility/InView';
export { withIntersectionObserver } from './visibility/withIntersectionObserver';
export { TouchArea, useTouchPause } from './TouchPause';
