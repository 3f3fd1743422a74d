/*
 * Runs the three content-block services with `apiRequest` mocked and pins the calls they lead to.
 * For the two loads, the key must arrive as the fifth argument, the query, with no body and no
 * headers.
 */
import { apiRequest } from '../restClient';

import {
  confirmUseAppRemoteConfigService,
  getAppRemoteConfigPublishService,
  getAppRemoteConfigService,
  KEY_DATA_MAKE_KNOW_BIDDING,
} from './remoteConfig';

// The answer needs a `data` object, because `callApi` cleans `response.data` before a service
// resolves.
jest.mock('../restClient', () => ({ apiRequest: jest.fn(async () => ({ data: { responseCode: 200 } })) }));

test('a content block is loaded with or without a session, and acknowledged, by its key', async () => {
  const key = KEY_DATA_MAKE_KNOW_BIDDING;
  await getAppRemoteConfigService(key);
  await getAppRemoteConfigPublishService(key);
  await confirmUseAppRemoteConfigService(key);

  expect(jest.mocked(apiRequest).mock.calls).toEqual([
    ['/private/remoteConfig/loadConfig', 'GET', undefined, undefined, { key }],
    ['/public/remoteConfig/loadConfig', 'GET', undefined, undefined, { key }],
    ['/private/remoteConfig/confirmUsing', 'POST', { key }],
  ]);
});
