// The functions that other folders may use, which never include a screen.
export { setUlvetExampleAttributeA, setUlvetExampleAttributeB } from './actions';
