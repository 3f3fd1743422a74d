// Importing this gives each test of the file a fake clock, a fresh store, a fake backend and cleared mocks.
import './logs';

export * from './backend';
export * from './fixtures';
export * from './phone';
export * from './Providers';
export * from './renderScreen';
export * from './store';
export * from './time';
export * from './user';

beforeEach(() => {
  jest.clearAllMocks();
});
