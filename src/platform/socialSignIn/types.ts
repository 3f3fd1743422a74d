/** These types use each provider's own field names. */
export interface AppleCredential {
  identityToken: string | null;
  user: string;
  email: string | null;
  fullName: Partial<Record<'familyName' | 'middleName' | 'givenName', string | null>> | null;
}

export interface FacebookToken {
  accessToken: string;
  userID: string;
}

export type FacebookProfile = Partial<
  Record<'userID' | 'firstName' | 'middleName' | 'lastName' | 'imageURL' | 'email', string | null>
>;

export interface GoogleCredential {
  idToken: string | null;
  user: { id: string; name: string | null; email: string; photo: string | null };
}
