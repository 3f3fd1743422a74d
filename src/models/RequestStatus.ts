/**
 * The three states of a request, used for a picked chat photo's `status`.
 */
export type RequestStatus = 'REQUEST' | 'SUCCESS' | 'FAILURE';
