export { launch } from './app';
export { backend } from './host';
export * from './user';
