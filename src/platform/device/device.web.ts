import { version } from '../../../package.json';

export const appVersion = version;
export const buildNumber = '1';
