/** The result of a sign-in. The token is sent unchanged with every later request. */
export interface Session {
  token: string;
}
