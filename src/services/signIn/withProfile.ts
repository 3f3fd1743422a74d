import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { UserProfile } from '@/models/UserProfile';
import { getUserProfileService } from '@/services/profile/profileServices';

/** Loads the token's profile. A failure resolves with undefined, so that it doesn't block the sign-in. */
export const profileOf = (token: string): Promise<UserProfile | undefined> =>
  getUserProfileService(undefined, token).then(
    ({ data }) => data,
    () => undefined,
  );

/**
 * Makes a sign-in also return the profile. Otherwise the app would treat the user as a guest until the debounced
 * profile request completes.
 */
export const withProfile =
  <Argument, Data extends { token?: string }>(
    signIn: (argument: Argument, token?: string) => Promise<ResponseEnvelope<Data>>,
  ) =>
  async (argument: Argument, token?: string) => {
    const { data } = await signIn(argument, token);
    return { data, profile: data?.token ? await profileOf(data.token) : undefined };
  };
