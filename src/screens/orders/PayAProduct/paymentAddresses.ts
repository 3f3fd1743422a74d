import { BASE_URL, PAYMENT_FAILURE_PAGE_URL, PAYMENT_SUCCESS_PAGE_URL } from '@/platform/buildSettings/settings';

function parseWebAddress(address: unknown): URL | undefined {
  try {
    return typeof address === 'string' && /^https?:\/\/\S+$/i.test(address) ? new URL(address) : undefined;
  } catch {
    return undefined;
  }
}

/** A web address whose host has a top-level domain, or is the backend's own. */
export function isPaymentPageAddress(address: unknown): address is string {
  const url = parseWebAddress(address);
  return !!url && (/\.[a-z][a-z\d-]+$/i.test(url.hostname) || url.origin === parseWebAddress(BASE_URL)?.origin);
}

// The provider's own addresses may carry the result pages in their query, so a substring test won't do.
function isPage(address: string, pageAddress: string): boolean {
  const [url, page] = [parseWebAddress(address), parseWebAddress(pageAddress)];
  return !!url && !!page && url.origin === page.origin && url.pathname.startsWith(page.pathname);
}

/** Whether the payment succeeded; undefined unless the address is a result page. */
export function paymentResultAt(address: string): boolean | undefined {
  if (isPage(address, PAYMENT_SUCCESS_PAGE_URL)) {
    return true;
  }
  return isPage(address, PAYMENT_FAILURE_PAGE_URL) ? false : undefined;
}
