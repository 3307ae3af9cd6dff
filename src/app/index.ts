export { App } from './App';
export { initializeApp } from './initializeApp';
