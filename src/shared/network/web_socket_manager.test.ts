// @vitest-environment happy-dom
import { expect, onTestFinished, test, vi } from 'vitest';
import { openWebSocket, type WebSocketHandlers } from '@/platform/web_socket';
import { WebSocketManager } from './web_socket_manager';

vi.mock('@/platform/web_socket');

test('a connection that ends is made again: after growing pauses, or as soon as the device wakes', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const connections: WebSocketHandlers[] = [];
  vi.mocked(openWebSocket).mockImplementation((_, handlers) => {
    connections.push(handlers);
    return { close() {} };
  });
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
    // The second event finds the connection open, and still reports a gap.
    for (let wakes = 0; wakes < 2; wakes++) target.dispatchEvent(new Event(event));
    expect([connections.length - length, onGap.mock.calls.length]).toEqual([1, 2]);
  }

  connections.at(-1)!.onEnd!();
  const { length } = connections;
  socket.dispose();
  window.dispatchEvent(new Event('online'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(connections).toHaveLength(length);
});
