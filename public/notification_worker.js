// Shows the client's notifications and leads back into it when one is tapped, also after its last
// page was closed.
self.addEventListener('notificationclick', (event) => {
  event.notification.close();
  event.waitUntil(openClient(event.notification.data));
});

async function openClient(data) {
  const [page] = await self.clients.matchAll({ type: 'window', includeUncontrolled: true });
  if (!page) return self.clients.openWindow(`/#push=${encodeURIComponent(data)}`);
  page.postMessage(data);
  return page.focus();
}
