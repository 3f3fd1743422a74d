export type SocialService = 'fb' | 'gg' | 'apple';

/** The user's data from a social provider, in the backend's format. */
export interface SocialLoginRequest {
  /** The provider's token for this sign-in. */
  socialToken: string;
  socialUserId: string;
  deviceType: string;
  socialAvatar: string;
  socialFullname?: string;
  socialEmail: string;
  loginSocialType: SocialService;
}
