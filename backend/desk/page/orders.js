const POLL_MS = 2000;

const list = document.getElementById('orders');
let shown;

function rowOf({ id, item, buyer, actions }) {
  const row = document.getElementById('order').content.cloneNode(true);
  row.querySelector('.about').textContent = `Order ${id} · ${buyer}`;
  row.querySelector('.item').textContent = item;
  for (const action of actions) {
    const button = document.createElement('button');
    button.textContent = action;
    button.addEventListener('click', async () => {
      const headers = { 'Content-Type': 'application/json' };
      await fetch(`/desk/orders/${id}`, { method: 'POST', headers, body: JSON.stringify({ action }) });
      await refresh();
    });
    row.querySelector('li').append(button);
  }
  return row;
}

async function refresh() {
  const text = await (await fetch('/desk/orders')).text();
  // Redrawing an unchanged list would take the focus from its buttons.
  if (text !== shown) {
    shown = text;
    list.replaceChildren(...JSON.parse(text).map(rowOf));
  }
}

/** Lists the orders that wait for the operator or the carrier. */
export function watchOrders() {
  // The backend may be restarting.
  const poll = () => refresh().catch(() => {});
  poll();
  setInterval(poll, POLL_MS);
}
