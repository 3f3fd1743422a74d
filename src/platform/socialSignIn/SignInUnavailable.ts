/** A service can't be asked at all; the message tells the user why. */
export class SignInUnavailable extends Error {
  static readonly withoutAccount = (service: string) =>
    new SignInUnavailable(`Ứng dụng chưa hỗ trợ đăng nhập bằng ${service}.`);
}
