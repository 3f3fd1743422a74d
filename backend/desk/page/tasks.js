const POLL_MS = 2000;

/**
 * Lists what only the operator or a carrier can do, in the element with this id, with a button per action. The backend
 * serves the tasks at /desk/<id>.
 */
export function watchTasks(id) {
  const list = document.getElementById(id);
  const address = `/desk/${id}`;
  let shown;

  function rowOf(task) {
    const row = document.getElementById('task').content.cloneNode(true);
    row.querySelector('.about').textContent = task.about;
    row.querySelector('.text').textContent = task.text;
    for (const action of task.actions) {
      const button = document.createElement('button');
      button.textContent = action;
      button.addEventListener('click', async () => {
        const headers = { 'Content-Type': 'application/json' };
        await fetch(`${address}/${task.id}`, { method: 'POST', headers, body: JSON.stringify({ action }) });
        await refresh();
      });
      row.querySelector('li').append(button);
    }
    return row;
  }

  async function refresh() {
    const text = await (await fetch(address)).text();
    // Redrawing an unchanged list would take the focus from its buttons.
    if (text !== shown) {
      shown = text;
      list.replaceChildren(...JSON.parse(text).map(rowOf));
    }
  }

  // The backend may be restarting.
  const poll = () => refresh().catch(() => {});
  poll();
  setInterval(poll, POLL_MS);
}
