/** The sign-in provider can't be used; the message is shown to the user. */
export class SignInUnavailable extends Error {
  static readonly notConfigured = (service: string) =>
    new SignInUnavailable(`Ứng dụng chưa hỗ trợ đăng nhập bằng ${service}.`);
}
