// @vitest-environment happy-dom
import { expect, type Mock, onTestFinished, test, vi } from 'vitest';
import { openWebSocket, type WebSocketHandlers } from '@/platform/web_socket';
import { WebSocketManager } from './web_socket_manager';

vi.mock('@/platform/web_socket');

interface Connection extends WebSocketHandlers {
  isOpen: boolean;
  readonly close: Mock<() => void>;
}

function recordConnections(): readonly Connection[] {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const connections: Connection[] = [];
  vi.mocked(openWebSocket).mockImplementation((_, handlers) => {
    const connection = { ...handlers, isOpen: false, close: vi.fn() };
    connections.push(connection);
    return connection;
  });
  return connections;
}

test('a connection that ends is made again: after growing pauses, or as soon as the device wakes', async () => {
  const connections = recordConnections();
  const onGap = vi.fn();
  const socket = new WebSocketManager();
  socket.connect({ address: () => 'ws://channel', onMessage() {}, onGap });

  const pauseAfterEnd = async () => {
    const { length } = connections;
    const start = Date.now();
    connections.at(-1)!.onEnd!();
    while (connections.length === length) await vi.advanceTimersToNextTimerAsync();
    return (Date.now() - start) / 1000;
  };
  const pauses: number[] = [];
  for (let end = 0; end < 7; end++) pauses.push(await pauseAfterEnd());
  expect(pauses).toEqual([1, 2, 4, 8, 16, 30, 30]);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await pauseAfterEnd()).toBe(1);

  for (const [target, event] of [
    [document, 'visibilitychange'],
    [window, 'online'],
  ] as const) {
    connections.at(-1)!.onEnd!();
    onGap.mockClear();
    const { length } = connections;
    target.dispatchEvent(new Event(event));
    expect([connections.length - length, onGap.mock.calls.length]).toEqual([1, 1]);
  }

  connections.at(-1)!.onEnd!();
  const { length } = connections;
  socket.dispose();
  window.dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(connections).toHaveLength(length);
});

test('a connection from before a sleep is replaced, but still brings its last message', async () => {
  const connections = recordConnections();
  const closed = () => connections.map(({ close }) => close.mock.calls.length > 0);
  const wake = () => window.dispatchEvent(new Event('online'));
  const heard: string[] = [];
  const socket = new WebSocketManager();
  socket.connect({ address: () => 'ws://channel', onMessage: (text) => heard.push(text) });
  const [asleep] = connections;
  asleep!.isOpen = true;
  wake();
  wake();
  expect(connections).toHaveLength(2);
  asleep!.onMessage('arrived in sleep');
  expect(heard).toEqual(['arrived in sleep']);

  // The second one hangs before it opens.
  await vi.advanceTimersByTimeAsync(2_000);
  wake();
  await vi.advanceTimersByTimeAsync(0);
  expect(closed()).toEqual([false, true, false]);
  asleep!.onEnd!();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(closed()).toEqual([true, true, false]);
  socket.dispose();
  expect(closed()).toEqual([true, true, true]);
});
