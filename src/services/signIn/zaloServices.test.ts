import type * as ZaloServices from './zaloServices';

const account = {
  ZALO_OAUTH_URL: 'https://oauth.zalo.test',
  ZALO_PROFILE_URL: 'https://graph.zalo.test',
  ZALO_APP_ID: '7',
  ZALO_APP_SECRET: 'hush',
};

const fetchMock = jest.fn();
beforeEach(() => {
  globalThis.fetch = fetchMock.mockReset().mockResolvedValue({ ok: true, json: async () => ({ id: '1' }) });
});

function load(settings: Partial<typeof account>): typeof ZaloServices {
  jest.resetModules();
  jest.doMock('@/platform/buildSettings/settings', () => settings);
  return require('./zaloServices');
}

test('sends no request without Zalo credentials', async () => {
  const { getZaloAccessTokenService } = load({ ...account, ZALO_APP_SECRET: undefined });
  await expect(getZaloAccessTokenService('c')).rejects.toThrow();
  const { getZaloProfileService } = load({});
  await expect(getZaloProfileService('t')).rejects.toThrow();
  expect(fetchMock).not.toHaveBeenCalled();
});

test('exchanges a code for a token, and loads the profile with it', async () => {
  const { getZaloAccessTokenService, getZaloProfileService } = load(account);
  expect(await getZaloAccessTokenService('a&b')).toEqual({ id: '1' });
  expect(fetchMock).toHaveBeenLastCalledWith('https://oauth.zalo.test/v4/access_token', {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', secret_key: 'hush' },
    body: 'code=a%26b&app_id=7&grant_type=authorization_code',
  });
  await getZaloProfileService('t');
  expect(fetchMock).toHaveBeenLastCalledWith('https://graph.zalo.test/v2.0/me?fields=id,name,picture', {
    headers: { access_token: 't', 'Accept-Language': 'vi' },
  });

  fetchMock.mockResolvedValue({ ok: false, status: 503 });
  await expect(getZaloProfileService('t')).rejects.toThrow();
});
