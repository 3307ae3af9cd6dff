export { RivuzeFeedCard as default } from '#home/cards';
