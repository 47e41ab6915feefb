import { isJsonMap, jsonMap, textAt } from '@/shared/model/json';

/** A text to read while a picture is being made. */
export interface Tips {
  readonly title: string;
  readonly body: string;
}

export const fallbackTips: Tips = {
  title: 'Hint',
  body: 'A place to color your every day. Velmora',
};

const normalLevel = 3;

/** A random tip from the service's table for this level. Beginners have their own. */
export function chooseTips(configured: string, level: number, random = Math.random): Tips {
  try {
    const group = jsonMap(JSON.parse(configured))[level < normalLevel ? 'rookie' : 'normal'];
    const tips = isJsonMap(group) ? group : {};
    const chosen = jsonMap(tips[Math.floor(random() * Object.keys(tips).length)]);
    return { title: textAt(chosen, 'title'), body: textAt(chosen, 'body') };
  } catch {
    return fallbackTips;
  }
}
