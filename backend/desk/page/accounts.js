/**
 * Fills the desk page with the sample accounts and their shared password, as /desk/samples returns
 * them. A first batch of rows is cloned from the page's template; the rest wait for a click. Phone
 * numbers and the password become buttons that copy their own text. Rows are appended, not
 * replaced, so a second call would repeat them.
 */
const INITIAL_ROWS = 6;
const COPIED_MS = 1200;

function makeCopyButton(button, text) {
  button.textContent = text;
  button.addEventListener('click', async () => {
    try {
      await navigator.clipboard.writeText(text);
      button.classList.add('copied');
      setTimeout(() => button.classList.remove('copied'), COPIED_MS);
    } catch {
      // Without access to the clipboard, the user copies the selection.
      getSelection().selectAllChildren(button);
    }
  });
}

function rowOf({ fullname, phoneNumber, avatar, district, items }) {
  const row = document.getElementById('account').content.cloneNode(true);
  row.querySelector('img').src = avatar;
  row.querySelector('.fullname').textContent = fullname;
  const posted = `${items} ${items === 1 ? 'item' : 'items'}`;
  row.querySelector('.about').textContent = district ? `${district} · ${posted}` : posted;
  makeCopyButton(row.querySelector('.copy'), phoneNumber);
  return row;
}

export function showAccounts({ accounts, password }) {
  makeCopyButton(document.getElementById('password'), password);
  const list = document.getElementById('accounts');
  list.append(...accounts.slice(0, INITIAL_ROWS).map(rowOf));

  const showAll = document.getElementById('all-accounts');
  showAll.textContent = `Show all ${accounts.length}`;
  showAll.addEventListener('click', () => {
    // With 10 accounts, this adds indexes 6 to 9 below the six already drawn.
    list.append(...accounts.slice(INITIAL_ROWS).map(rowOf));
    showAll.remove();
  });
}
