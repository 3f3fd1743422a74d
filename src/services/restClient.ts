import axios, { type AxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';

import { ApiError, NO_INTERNET, UNEXPLAINED_FAILURE } from '@/models/ApiError';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { API_TIMEOUT, BASE_URL } from '@/platform/buildSettings/settings';
import { appVersion, buildNumber } from '@/platform/device/device';

import type { Method } from './endpoint';
import { sessionHeaders } from './sessionHeaders';
import { withSession } from './sessionRenewal';

export const restClient = axios.create({
  baseURL: BASE_URL,
  timeout: API_TIMEOUT,
  headers: {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    Version: `${appVersion}.${buildNumber}`,
  },
});

// Shares the object, so that a repeated request carries the new token.
restClient.defaults.headers.common = Object.assign(sessionHeaders, restClient.defaults.headers.common);

/** Renews an expired session, except for a request with an `Authorization` of its own. */
export async function apiRequest<Envelope = ResponseEnvelope>(
  url: string,
  method: Method,
  data?: unknown,
  headers?: Record<string, string>,
  params?: unknown,
  isRead = method === 'GET',
): Promise<AxiosResponse<Envelope>> {
  const send = () => sendOnce<Envelope>({ url, method, data, headers, params });
  return url.startsWith('/private/') && !headers?.Authorization ? withSession(send, !isRead) : send();
}

async function sendOnce<Envelope>(request: AxiosRequestConfig & { url: string }): Promise<AxiosResponse<Envelope>> {
  const deadline = Date.now() + restClient.defaults.timeout!;
  try {
    const response = await restClient.request<Envelope>(request);
    // A non-JSON body comes from a captive portal: the request never reached the backend.
    if (typeof response.data === 'string' && response.data.trim()) {
      throw new ApiError(601, NO_INTERNET, 'ERR_BAD_RESPONSE');
    }
    return response;
  } catch (failure) {
    const error =
      failure instanceof ApiError
        ? failure
        : toApiError(failure as AxiosError<ResponseEnvelope | undefined>, Date.now() >= deadline);
    // Headers, queries and bodies carry tokens and passwords: they stay out of the log.
    console.log(`${request.method} ${request.url.split('?')[0]} failed: ${error.status}`);
    throw error;
  }
}

/** The HTTP client's own messages are English, so none of them is passed on. */
function toApiError(failure: AxiosError<ResponseEnvelope | undefined>, isOverdue: boolean): ApiError {
  try {
    const { response, request, code, message } = failure;
    if (response?.data) {
      const { responseText, responseCode, data } = response.data;
      return new ApiError(response.status, responseText || UNEXPLAINED_FAILURE, responseCode, data);
    }
    if (response) {
      return new ApiError(response.status, UNEXPLAINED_FAILURE, code);
    }
    if (request) {
      const isOffline = code === 'ECONNABORTED' || message === 'Network Error';
      // Android reports a time-out as a lost connection.
      return isOffline
        ? new ApiError(601, NO_INTERNET, isOverdue ? 'ECONNABORTED' : code)
        : new ApiError(600, UNEXPLAINED_FAILURE, code);
    }
    return new ApiError(1001, UNEXPLAINED_FAILURE, code);
  } catch {
    return new ApiError(1000, UNEXPLAINED_FAILURE, 'UNKNOWN');
  }
}
