import { showAccounts } from './accounts.js';
import { watchTasks } from './tasks.js';

const START_DISTRICT = 'Quận 1';

const phone = document.getElementById('phone');
const [number, samples] = await Promise.all([
  claimPhoneNumber(),
  fetch('/desk/samples').then(response => response.json()),
]);
showAccounts(samples);
watchTasks('orders');
watchTasks('feedback');
watchTasks('documents');

document.title = `Morvani, phone ${number}`;
document.getElementById('name').textContent = `Phone ${number}`;
const appUrl = new URL(samples.appAddress, location.origin);
// Both must have the same name, "localhost" or "127.0.0.1", to share the position's cookie.
appUrl.hostname = location.hostname;
appUrl.searchParams.set('phone', number);
const hasOwnOrigin = appUrl.origin !== location.origin;

// The app reads its position from a cookie, so set it before the app starts. Empty means the browser's real position.
const position = document.getElementById('position');
const cookie = `position${number}=`;
const savedPosition = () =>
  document.cookie
    .split('; ')
    .find(text => text.startsWith(cookie))
    ?.slice(cookie.length);

function setPosition(value) {
  document.cookie = `${cookie}${value}; path=/; SameSite=Strict`;
  // Cookies are written asynchronously; reading it back waits for the write, so the app never sees the old value.
  position.value = savedPosition() ?? '';
}

const districts = samples.districts.map(({ name, lat, lng }) => new Option(name, `${lat}_${lng}`));
document.getElementById('districts').append(...districts);
setPosition(savedPosition() ?? districts.find(({ text }) => text === START_DISTRICT).value);
position.addEventListener('change', () => {
  setPosition(position.value);
  postToApp('position');
});

const app = document.getElementById('app');
const isClosed = () => app.querySelector('[value=closed]').checked;

/** Launches the app, optionally from a tapped link or push notification. */
function start(tapped = {}) {
  const address = new URL(appUrl);
  Object.entries(tapped).forEach(([name, value]) => address.searchParams.set(name, value));
  phone.src = address;
  app.querySelector('[value=running]').checked = true;
}

const building = document.getElementById('building');
building.hidden = !hasOwnOrigin;
phone.addEventListener('load', () => (building.hidden = true));
app.addEventListener('change', () => (isClosed() ? (phone.src = 'about:blank') : start()));
start();

const postToApp = (type, content) =>
  isClosed() || phone.contentWindow.postMessage({ type: `morvani/${type}`, ...content }, appUrl.origin);

// Scales the phone down to fit a short window.
const fit = () => document.body.style.setProperty('--fit', Math.min(1, (innerHeight - 48) / 760));
addEventListener('resize', fit);
fit();

/**
 * Claims a phone number for this window with a Web Lock. Closing the window frees the number; the phone's stored state
 * is kept. A lock is only known to its own browser, so the backend keeps the numbers of two browsers apart.
 */
async function claimPhoneNumber() {
  const previous = Number(sessionStorage.getItem('phone'));
  const browser = (localStorage.deskBrowser ??= crypto.randomUUID());
  const isOurs = async candidate =>
    (await fetch(`/desk/phones/${candidate}?browser=${browser}`, { method: 'PUT' })).json();
  const isFree = async candidate =>
    (await isOurs(candidate)) &&
    new Promise(resolve =>
      navigator.locks.request(`phone ${candidate}`, { ifAvailable: true }, lock => {
        resolve(!!lock);
        return lock && new Promise(() => {});
      }),
    );
  let taken = previous || 1;
  if (!(await isFree(taken))) {
    for (taken = 1; !(await isFree(taken)); taken++);
  }
  sessionStorage.setItem('phone', taken);
  return taken;
}

document.getElementById('link').addEventListener('submit', event => {
  event.preventDefault();
  const { address } = event.target.elements;
  const url = address.value.trim();
  if (isClosed()) {
    start({ link: url });
  } else {
    postToApp('link', { url });
  }
  address.value = '';
});

const networks = {
  good: { offline: false, delay: 0 },
  slow: { offline: false, delay: 2500 },
  lost: { offline: true, delay: 0 },
};
// Requests from another origin don't identify their phone, so the switch applies to all phones.
const network = hasOwnOrigin ? '/desk/network' : `/desk/network?phone=${number}`;
document.getElementById('network').addEventListener('change', event =>
  fetch(network, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(networks[event.target.value]),
  }),
);
const { offline, delay } = await (await fetch(network)).json();
document.querySelector(`[value=${offline ? 'lost' : delay ? 'slow' : 'good'}]`).checked = true;

document
  .getElementById('end-session')
  .addEventListener('click', () =>
    fetch(hasOwnOrigin ? '/desk/session' : `/desk/session?phone=${number}`, { method: 'DELETE' }),
  );

// The app clears its notifications when the user signs out.
addEventListener('message', ({ origin, data }) => {
  if (origin === appUrl.origin && data?.type === 'morvani/clearNotifications') {
    fetch(`/desk/notifications?phone=${number}`, { method: 'DELETE' });
    document.querySelectorAll('#messages [data-kind=push]').forEach(entry => entry.remove());
  }
});

const kinds = { code: 'Code', email: 'E-mail', push: 'Push' };
new EventSource(`/desk/outside?phone=${number}`).addEventListener('message', ({ data }) => {
  const message = JSON.parse(data);
  const entry = document.getElementById('message').content.cloneNode(true);
  entry.firstElementChild.dataset.kind = message.kind;
  entry.querySelector('.kind').textContent = kinds[message.kind];
  entry.querySelector('.to').textContent = message.to;
  entry.querySelector('time').textContent = new Date(message.at).toLocaleTimeString([], { timeStyle: 'short' });
  entry.querySelector('.title').replaceChildren(message.kind === 'push' ? notify(message) : message.title);
  entry.querySelector('.text').textContent = message.text;
  if (message.kind === 'email' && message.data?.link) {
    const link = entry.querySelector('.mailed');
    Object.assign(link, { hidden: false, href: message.data.link, textContent: message.data.link });
  }
  document.getElementById('messages').prepend(entry);
});

/** Delivers a push message to the app unless it predates this page load. Returns a button that simulates tapping it. */
function notify({ id, title, text, data, at }) {
  const message = { messageId: String(id), notification: { title, body: text }, data };
  if (new Date(at) > performance.timeOrigin) {
    postToApp('push', { message });
  }
  const notification = document.createElement('button');
  notification.textContent = title;
  notification.addEventListener('click', () =>
    isClosed() ? start({ push: JSON.stringify(message) }) : postToApp('pushOpened', { message }),
  );
  return notification;
}
