import type { Browser, Page } from 'playwright-core';
import { weighHeap } from './heap';
import {
  arriveAt,
  email,
  enterFirstRoom,
  goBackTo,
  type Member,
  reachTile,
  showHome,
  showTab,
  signInMember,
} from './member';
import type { Figure } from './phone';

const posts = 200;
const rooms = 20;
/** Opened first: code that is loaded and compiled during these stays in memory by design. */
const warmingPosts = 20;

/** Measures memory use before and after many posts and chat rooms. */
export async function measureLongVisit(browser: Browser): Promise<readonly Figure[]> {
  const member = await signInMember(browser);
  const { page, service } = member;
  await service.control('posts', { add: warmingPosts + posts });
  await enterFirstRoom(page, 'Mio');
  await goBackTo(page, 'ChatRoomListRoute');
  await showHome(page);
  // The feed keeps its loaded pages, so they are all loaded before the first measurement.
  await reachTile(page, warmingPosts + posts);
  await openPosts(page, 0, warmingPosts);
  const before = await holdings(member);

  await openPosts(page, warmingPosts, posts);
  await enterRooms(page);
  const after = await holdings(member);
  await member.leave();
  return [...before].map(([what, count]) => ({
    name: `Long visit: ${what}, before and after ${posts} posts and ${rooms} rooms`,
    value: `${count}, ${after.get(what)}`,
  }));
}

async function openPosts(page: Page, first: number, count: number): Promise<void> {
  for (let index = first; index < first + count; index++) {
    const { x, y } = await reachTile(page, index);
    await page.touchscreen.tap(x, y);
    await arriveAt(page, 'PostRoute');
    // The neighbouring posts are rendered a moment later.
    await page.waitForFunction(
      () => document.querySelector('[data-route=PostRoute] [inert]') !== null,
    );
    await goBackTo(page, 'HomeRoute');
  }
}

async function enterRooms(page: Page): Promise<void> {
  await showTab(page, 'Chat');
  const rows = page.locator('[data-route=ChatRoomListRoute] li');
  for (let visit = 0; visit < rooms; visit++) {
    await rows.first().waitFor();
    await rows.nth(visit % (await rows.count())).tap();
    await arriveAt(page, 'ChatRoomRoute');
    await goBackTo(page, 'ChatRoomListRoute');
  }
  await showHome(page);
}

/** Measured at the top of the home feed. Nodes include those outside the document. */
async function holdings({ page, session, service }: Member): Promise<ReadonlyMap<string, number>> {
  await reachTile(page, 0);
  // Until the last timers have fired.
  await page.waitForTimeout(6000);
  for (let round = 0; round < 3; round++) await session.send('HeapProfiler.collectGarbage');
  const { data, code } = await weighHeap(session);
  const { nodes, jsEventListeners } = await session.send('Memory.getDOMCounters');
  const { open } = await service.control<{ open: number }>('chat/sockets', { email });
  return new Map([
    ['data in the heap, KB', Math.round(data / 1000)],
    ['compiled code in the heap, KB', Math.round(code / 1000)],
    ['nodes', nodes],
    ['listeners', jsEventListeners],
    ['chat sockets', open],
  ]);
}
