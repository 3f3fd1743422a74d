/**
 * Lets a user choose an identity in a popup and posts the outcome to the window that opened it.
 * The people come from the server, and a click on one, or the form for a new one, goes back to it
 * through `agree`. The message carries `consent` on success, `error` on failure and neither on
 * refusal. Without an opener and a loopback `app` origin, the page shows a hint instead of the
 * list.
 */
const appOrigin = new URLSearchParams(location.search).get('app') ?? '';
const isLoopbackOrigin = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(appOrigin);
const NO_NETWORK = 'Không có kết nối mạng.';
const element = id => document.getElementById(id);

const postToApp = content => window.opener?.postMessage({ type: 'morvani/consent', ...content }, appOrigin);

async function agree(choice) {
  const buttons = document.querySelectorAll('li button, form button');
  // Disabled until the answer arrives, so that a second click can't request another token.
  buttons.forEach(button => (button.disabled = true));
  element('error').textContent = '';
  try {
    const response = await fetch(location.pathname, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(choice),
    });
    const { data, responseText } = await response.json();
    if (response.ok) {
      postToApp({ consent: data });
    } else {
      element('error').textContent = responseText;
    }
  } catch {
    element('error').textContent = `${NO_NETWORK} Vui lòng thử lại.`;
  }
  buttons.forEach(button => (button.disabled = false));
}

function addPersonRow({ id, name, about, picture }) {
  const entry = element('person').content.cloneNode(true);
  entry.querySelector('b').textContent = name;
  entry.querySelector('small').textContent = about;
  entry.querySelector('img').src = picture;
  entry.querySelector('button').addEventListener('click', () => agree({ personId: id }));
  element('people').append(entry);
}

element('newPerson').addEventListener('submit', event => {
  event.preventDefault();
  agree(Object.fromEntries(new FormData(event.target)));
});
element('refuse').addEventListener('click', () => postToApp({}));
element('fail').addEventListener('click', () => postToApp({ error: 'Dịch vụ đang gặp sự cố' }));

const replacePageWith = text => (document.querySelector('main').textContent = text);

if (isLoopbackOrigin && window.opener) {
  try {
    const { data } = await (await fetch(`${location.pathname}/people`)).json();
    document.title = `Đăng nhập bằng ${data.service}`;
    element('service').textContent = data.service;
    data.people.forEach(addPersonRow);
  } catch {
    replacePageWith(`${NO_NETWORK} Hãy đóng cửa sổ này và thử lại.`);
  }
} else {
  replacePageWith('Hãy mở trang này từ ứng dụng Morvani.');
}
// Reached after the awaited list has loaded or a message has replaced the page.
document.body.hidden = false;
