/** What a sign-in answered; its token goes unchanged into every later request. */
export interface Session {
  token: string;
}
