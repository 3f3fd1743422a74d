import { showAccounts } from './accounts.js';

const START_DISTRICT = 'Quận 1';

const phone = document.getElementById('phone');
const [number, samples] = await Promise.all([takePhone(), fetch('/desk/samples').then(answer => answer.json())]);
showAccounts(samples);

document.title = `Morvani, phone ${number}`;
document.getElementById('name').textContent = `Phone ${number}`;
// While its sources change, the app comes from the bundler's port.
const bundlerPort = Number(new URLSearchParams(location.search).get('bundler'));
const appAddress = new URL(bundlerPort ? `http://${location.hostname}:${bundlerPort}/` : '/phone/', location.origin);
appAddress.searchParams.set('phone', number);

// The app reads its position from a cookie, so that is set before the app starts. An empty one means the browser's own.
const position = document.getElementById('position');
const cookie = `position${number}=`;
const savedPosition = () =>
  document.cookie
    .split('; ')
    .find(text => text.startsWith(cookie))
    ?.slice(cookie.length);

function setPosition(value) {
  document.cookie = `${cookie}${value}; path=/; SameSite=Strict`;
  // A cookie is stored in the background: reading it back waits for that, or the app might still find the old one.
  position.value = savedPosition() ?? '';
}

const districts = samples.districts.map(({ name, lat, lng }) => new Option(name, `${lat}_${lng}`));
document.getElementById('districts').append(...districts);
setPosition(savedPosition() ?? districts.find(({ text }) => text === START_DISTRICT).value);
position.addEventListener('change', () => {
  setPosition(position.value);
  tell('position');
});

const app = document.getElementById('app');
const isClosed = () => app.querySelector('[value=closed]').checked;

/** Starts the app, by its icon or by the link or the push message that was tapped. */
function start(tapped = {}) {
  const address = new URL(appAddress);
  Object.entries(tapped).forEach(([name, value]) => address.searchParams.set(name, value));
  phone.src = address;
  app.querySelector('[value=running]').checked = true;
}

app.addEventListener('change', () => (isClosed() ? (phone.src = 'about:blank') : start()));
start();

const tell = (type, content) =>
  isClosed() || phone.contentWindow.postMessage({ type: `morvani/${type}`, ...content }, appAddress.origin);

// On a low window the whole phone stays in view.
const fit = () => document.body.style.setProperty('--fit', Math.min(1, (innerHeight - 48) / 760));
addEventListener('resize', fit);
fit();

/** Each window is a phone of its own; one that is closed frees its number, and finds its state when it comes back. */
async function takePhone() {
  const earlier = Number(sessionStorage.getItem('phone'));
  const isFree = candidate =>
    new Promise(answer =>
      navigator.locks.request(`phone ${candidate}`, { ifAvailable: true }, lock => {
        answer(!!lock);
        return lock && new Promise(() => {});
      }),
    );
  let taken = earlier || 1;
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
    tell('link', { url });
  }
  address.value = '';
});

const networks = {
  good: { offline: false, delay: 0 },
  slow: { offline: false, delay: 2500 },
  lost: { offline: true, delay: 0 },
};
// From the bundler's port the app's calls don't tell their phone: a switch is for all of them.
const network = bundlerPort ? '/desk/network' : `/desk/network?phone=${number}`;
document.getElementById('network').addEventListener('change', event =>
  fetch(network, {
    method: 'PUT',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(networks[event.target.value]),
  }),
);
const { offline, delay } = await (await fetch(network)).json();
document.querySelector(`[value=${offline ? 'lost' : delay ? 'slow' : 'good'}]`).checked = true;

const kinds = { code: 'Code', email: 'E-mail', push: 'Push' };
new EventSource(`/desk/outside?phone=${number}`).addEventListener('message', ({ data }) => {
  const message = JSON.parse(data);
  const entry = document.getElementById('message').content.cloneNode(true);
  entry.querySelector('.kind').textContent = kinds[message.kind];
  entry.querySelector('.to').textContent = message.to;
  entry.querySelector('time').textContent = new Date(message.at).toLocaleTimeString([], { timeStyle: 'short' });
  entry.querySelector('.title').replaceChildren(message.kind === 'push' ? notify(message) : message.title);
  entry.querySelector('.text').textContent = message.text;
  document.getElementById('messages').prepend(entry);
});

/** Hands a push message to the app, unless it is an old one; returns the button that taps its notification. */
function notify({ id, title, text, data, at }) {
  const message = { messageId: String(id), notification: { title, body: text }, data };
  if (new Date(at) > performance.timeOrigin) {
    tell('push', { message });
  }
  const notification = document.createElement('button');
  notification.textContent = title;
  notification.addEventListener('click', () =>
    isClosed() ? start({ push: JSON.stringify(message) }) : tell('pushOpened', { message }),
  );
  return notification;
}
