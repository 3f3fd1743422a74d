import { call, put } from 'typed-redux-saga';

import type { ApiError } from '@/models/ApiError';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import type { Session } from '@/models/Session';
import { login, loginByPhoneNumerService, loginSocialService } from '@/services/signIn/signInServices';
import { latest } from '@/state/core/watch';

import { endPreviousSession } from '../AuthPersistent/endPreviousSession';

import {
  LoginByPhoneNumberRequestAction,
  LoginFailureAction,
  LoginRequestAction,
  LoginSocialRequestAction,
  LoginSuccessAction,
  type LoginType,
} from './actions';

function* signIn(request: () => Promise<ResponseEnvelope<Session>>, type?: LoginType) {
  try {
    const { data } = yield* call(request);
    if (data) {
      yield* call(endPreviousSession);
      yield* put(LoginSuccessAction(data, type));
    }
  } catch (error) {
    yield* put(LoginFailureAction(error as ApiError));
  }
}

// No screen dispatches this.
export const loginSocialRequestWatcher = [
  latest(LoginSocialRequestAction, ({ payload: { loginRequest } }) =>
    signIn(() => loginSocialService(loginRequest), loginRequest.loginSocialType),
  ),
];

// No screen dispatches this.
export const loginRequestWatcher = [
  latest(LoginRequestAction, ({ payload }) => signIn(() => login(payload.loginRequest))),
];

// No screen dispatches this.
export const loginByPhoneNumberRequestWatcher = [
  latest(LoginByPhoneNumberRequestAction, ({ payload }) => signIn(() => loginByPhoneNumerService(payload))),
];
