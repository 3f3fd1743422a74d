import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { UserProfile } from '@/models/UserProfile';
import { getUserProfileService } from '@/services/profile/profileServices';

/** Whose session it is; not knowing it keeps nobody from signing in. */
export const profileOf = (token: string): Promise<UserProfile | undefined> =>
  getUserProfileService(undefined, token).then(
    ({ data }) => data,
    () => undefined,
  );

/**
 * A sign-in that also answers with the profile: the app must not take the person for a guest any longer, not even for
 * the second that a profile takes to come by itself.
 */
export const withProfile =
  <Argument, Data extends { token?: string }>(
    signIn: (argument: Argument, token?: string) => Promise<ResponseEnvelope<Data>>,
  ) =>
  async (argument: Argument, token?: string) => {
    const { data } = await signIn(argument, token);
    return { data, profile: data?.token ? await profileOf(data.token) : undefined };
  };
