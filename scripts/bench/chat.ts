import type { Browser, Page } from 'playwright-core';
import { email, enterFirstRoom, type Member, setSlowdown, signInMember } from './member';
import { type Figure, slowdown } from './phone';

const character = 'Mio';
const messages = 5000;
const replies = 20;

interface Arrival {
  /** In milliseconds, from the socket's message to the end of the paint. */
  readonly time: number;
  /** The number of frames without the reply after it had arrived. */
  readonly missed: number;
}

/** Measures replies in a room with 5,000 loaded messages. */
export async function measureChat(browser: Browser): Promise<readonly Figure[]> {
  const member = await signInMember(browser);
  const { page, service } = member;
  await service.control('chat/history', { email, character, add: messages });
  await page.evaluate(noteSocketMessages);
  await enterFirstRoom(page, character);
  await loadWholeRoom(page);
  await setSlowdown(member, slowdown);
  const arrivals: Arrival[] = [];
  for (let count = 0; count < replies; count++) {
    await page.waitForTimeout(500);
    arrivals.push(await timeReply(member, `This is reply ${count}, and there is more to come.`));
  }
  await member.leave();
  const times = arrivals.map(({ time }) => Math.round(time)).sort((a, b) => a - b);
  const title = 'Chat, 5,000 messages';
  return [
    {
      name: `${title}: replies that are in the next frame, processor ÷ ${slowdown}`,
      value: `${arrivals.filter(({ missed }) => missed === 0).length} of ${replies}`,
    },
    {
      name: `${title}: socket to paint, median and longest, processor ÷ ${slowdown}`,
      value: `${times[replies / 2]} ms, ${times.at(-1)} ms`,
    },
  ];
}

async function loadWholeRoom(page: Page): Promise<void> {
  const area = page.locator('[data-route=ChatRoomRoute] [tabindex="0"]:has(li)').first();
  await area.evaluate(async (element, length) => {
    while (Number(element.querySelector('li:last-child')!.ariaPosInSet) < length) {
      element.scrollTop = -element.scrollHeight;
      await new Promise(requestAnimationFrame);
    }
    // The list corrects its position while it measures new rows, so a single jump may not reach the
    // end.
    for (let frames = 0; frames < 60; frames++) {
      element.scrollTop = 0;
      await new Promise(requestAnimationFrame);
    }
  }, messages);
}

async function timeReply({ page, service }: Member, text: string): Promise<Arrival> {
  const watch = await page.evaluateHandle((text) => {
    const room = document.querySelector('[data-route=ChatRoomRoute]')!;
    const arrival = (async () => {
      await new Promise<void>((heard) => {
        addEventListener('heard', (event) => {
          if ((event as CustomEvent<string>).detail.includes(text)) heard();
        });
      });
      const heardAt = performance.now();
      let missed = -1;
      do {
        await new Promise(requestAnimationFrame);
        missed += 1;
      } while (!room.textContent.includes(text));
      // A task that is posted during a frame runs after its paint.
      await scheduler.postTask(() => {}, { priority: 'user-blocking' });
      return { time: performance.now() - heardAt, missed };
    })();
    return { arrival };
  }, text);
  await service.control('chat/say', { email, character, text });
  return watch.evaluate(({ arrival }) => arrival);
}

/**
 * Reports each message to the window before the room receives it. The list's websocket is the older
 * one.
 */
const noteSocketMessages = `
  window.WebSocket = class extends WebSocket {
    constructor(...options) {
      super(...options);
      WebSocket.newest = this;
      this.addEventListener('message', ({ data }) => {
        if (WebSocket.newest === this) dispatchEvent(new CustomEvent('heard', { detail: data }));
      });
    }
  };
  undefined;
`;
