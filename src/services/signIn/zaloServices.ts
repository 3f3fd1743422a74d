import { ZALO_APP_ID, ZALO_APP_SECRET, ZALO_OAUTH_URL, ZALO_PROFILE_URL } from '@/platform/buildSettings/settings';

interface ZaloToken {
  access_token?: string;
}

interface ZaloProfile {
  id?: string;
  name?: string;
  picture?: { data?: { url?: string } };
}

/** Uses `fetch`, so that the backend's session headers never reach a third party. */
async function callZalo<Body>(url: string, request: RequestInit): Promise<Body> {
  const response = await fetch(url, request);
  if (!response.ok) {
    throw new Error(`Zalo answered ${response.status}`);
  }
  return response.json();
}

const checkSettings = (...settings: (string | undefined)[]) => {
  if (!settings.every(Boolean)) {
    throw new Error('This build has no account at Zalo');
  }
};

/** Exchanges the code of a Zalo sign-in for an access token. */
export async function getZaloAccessTokenService(code: string): Promise<ZaloToken> {
  checkSettings(ZALO_OAUTH_URL, ZALO_APP_ID, ZALO_APP_SECRET);
  return callZalo(`${ZALO_OAUTH_URL}/v4/access_token`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', secret_key: ZALO_APP_SECRET! },
    body: new URLSearchParams({ code, app_id: ZALO_APP_ID!, grant_type: 'authorization_code' }).toString(),
  });
}

export async function getZaloProfileService(accessToken: string): Promise<ZaloProfile> {
  checkSettings(ZALO_PROFILE_URL);
  return callZalo(`${ZALO_PROFILE_URL}/v2.0/me?fields=id,name,picture`, {
    headers: { access_token: accessToken, 'Accept-Language': 'vi' },
  });
}
