import type { UserDto } from './user_dto';

export type EditableProfile = Pick<UserDto, 'username' | 'name' | 'bio' | 'link'>;

export interface Birthday {
  readonly year: number;
  /** From 1. */
  readonly month: number;
  readonly day: number;
}

export type UsernameRefusal = 'invalid' | 'taken';

/** What is saved of a form. */
export function tidied({ username, name, bio, link }: EditableProfile): EditableProfile {
  return { username: username.trim(), name: name.trim(), bio: bio.trim(), link: addressOf(link) };
}

/** No link at all, or one that others will be able to open: a web page. */
export function isLinkValid(link: string): boolean {
  const address = addressOf(link);
  return address === '' || (/^https?:\/\/\S+\.\S+$/i.test(address) && canParse(address));
}

function canParse(address: string): boolean {
  try {
    return new URL(address) !== undefined;
  } catch {
    return false;
  }
}

/** People write "example.com/me" for a web page. */
function addressOf(link: string): string {
  const text = link.trim();
  return text === '' || /^[a-z]+:/i.test(text) ? text : `https://${text}`;
}
