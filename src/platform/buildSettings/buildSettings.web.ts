import type { BuildSettings } from './types';

// The browser build uses the backend that served it, except under Fast Refresh, which has its own server.
const backend = process.env.EXPO_PUBLIC_BACKEND ?? window.location.origin;

export const buildSettings: BuildSettings = {
  BASE_URL: backend,
  CHAT_SOCKET_URL: backend,
  AWS_IMAGE_BASE_URL: `${backend}/pictures/`,
  DUSKLEAF_WEB_DOMAIN: `${backend}/pages/`,
  PAYMENT_SUCCESS_PAGE_URL: `${backend}/payment/success`,
  PAYMENT_FAILURE_PAGE_URL: `${backend}/payment/failure`,
  INTRO_ANIMATIONS: `${backend}/animations/`,
  PRODUCTS_DEEP_LINK_V1: `${backend}/products/`,
};
