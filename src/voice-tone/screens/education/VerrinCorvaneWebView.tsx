export { RivuzeCorvaneCSWebView as default } from '#ui/pages';
