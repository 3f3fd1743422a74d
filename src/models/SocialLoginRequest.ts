export type SocialService = 'fb' | 'gg' | 'apple';

/** What a social service told of the person, as the backend takes it. */
export interface SocialLoginRequest {
  /** The proof that the service gave for this sign-in. */
  socialToken: string;
  socialUserId: string;
  deviceType: string;
  socialAvatar: string;
  socialFullname?: string;
  socialEmail: string;
  loginSocialType: SocialService;
}
