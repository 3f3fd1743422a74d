import { ApiError } from '@/models/ApiError';
import { verifyEmailApi } from '@/services/profile/profileApis';
import {
  SignOutSuccessAction,
  VerifyEmailFailureAction,
  VerifyEmailRequestAction,
  VerifyEmailSuccessAction,
} from '@/state/MyProfile/actions';
import { backend, dispatch, startWatchers, wait } from '@/testing';

import { watchedService } from './watchedService';

test('each request gets its own outcome, also if another one follows or the user changes', async () => {
  startWatchers();
  const send = watchedService([VerifyEmailRequestAction, VerifyEmailSuccessAction, VerifyEmailFailureAction]);
  const outcomes: string[] = [];
  for (const email of ['lan@gmail.com', 'minh@gmail.com', 'ha@gmail.com']) {
    send({ email }).then(
      () => outcomes.push(`${email} sent`),
      ({ message }: Error) => outcomes.push(`${email}: ${message}`),
    );
  }
  const [lan, minh] = backend.calls(verifyEmailApi);
  await minh!.reply(new ApiError(400, 'Email không tồn tại'));
  await lan!.reply();
  expect(outcomes).toEqual(['minh@gmail.com: Email không tồn tại', 'lan@gmail.com sent']);

  dispatch(SignOutSuccessAction());
  await wait(0);
  expect(outcomes).toHaveLength(3);
});
