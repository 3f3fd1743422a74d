/*
 * Builds the pages of a trial checkout as HTML strings. `checkoutPage` and `noticePage` write the
 * body, and `document` puts the shared head, style and script around it. Nothing is stored or
 * charged here: the two buttons post to addresses that carry the checkout's token.
 */
import { ADDRESS_MESSAGE } from '@/platform/webPage/types';
import { formatMoneyVND } from '@/utils/formatting';

/**
 * Each sign becomes a numeric reference, so a less-than sign turns into the one for 60. A single
 * pass does it, so the ampersands it adds aren't escaped again.
 */
const escapeHtml = (text: string) => text.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);

/**
 * The first button in the form is painted as the main one, so the order of the buttons matters.
 */
const STYLE = `
  body { margin: 0; padding: 24px 20px; background: #f3f6f4; color: #22302a; font: 15px/1.45 system-ui, sans-serif; }
  h1 { margin: 0; color: #0a8f5b; font-size: 24px; }
  p { margin: 4px 0 20px; color: #5d6b64; font-size: 13px; }
  dl { margin: 0 0 24px; padding: 4px 20px 20px; border-radius: 16px; background: white; }
  dt { margin-top: 16px; color: #5d6b64; font-size: 13px; }
  dd { margin: 0; font-weight: 600; overflow-wrap: anywhere; }
  .amount { font-size: 30px; }
  button { width: 100%; height: 48px; margin-bottom: 12px; border: 1px solid #0a8f5b; border-radius: 12px;
    background: white; color: #0a8f5b; font: inherit; font-weight: 600; cursor: pointer; }
  button:first-child { background: #0a8f5b; color: white; }`;

/** The script is for the browser build, which can't read the address of its sandboxed frame. */
const document = (body: string) => `<!doctype html>
<html lang="vi">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>PayME</title>
<style>${STYLE}</style>
<script>parent.postMessage({ type: '${ADDRESS_MESSAGE}', address: location.href }, '*');</script>
${body}`;

interface Checkout {
  token: string;
  amount: number;
  description: string;
}

/**
 * Each button's `formaction` sets its own target, so one form serves both outcomes: token "abc"
 * posts to /checkout/abc/pay or /checkout/abc/decline.
 */
export const checkoutPage = ({ token, amount, description }: Checkout) =>
  document(`
<h1>PayME</h1>
<p>Trang thanh toán thử nghiệm. Không có tiền thật nào bị trừ.</p>
<dl>
  <dt>Số tiền</dt><dd class="amount">${formatMoneyVND(amount)}</dd>
  <dt>Đơn vị nhận</dt><dd>Morvani</dd>
  <dt>Nội dung</dt><dd>${escapeHtml(description)}</dd>
</dl>
<form method="post" enctype="text/plain">
  <button formaction="/checkout/${token}/pay">Trả ${formatMoneyVND(amount)}</button>
  <button formaction="/checkout/${token}/decline">Thử thẻ bị từ chối</button>
</form>`);

export const noticePage = (title: string) => document(`<h1>${title}</h1><p>Bạn có thể quay lại ứng dụng.</p>`);
