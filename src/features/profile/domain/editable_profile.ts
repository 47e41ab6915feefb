import type { UserDto } from './user_dto';

export type EditableProfile = Pick<UserDto, 'username' | 'name' | 'bio' | 'link'>;

export interface Birthday {
  readonly year: number;
  /** 1 to 12. */
  readonly month: number;
  readonly day: number;
}

export type UsernameRefusal = 'invalid' | 'taken';

/** The form's values as they are saved. */
export function tidied({ username, name, bio, link }: EditableProfile): EditableProfile {
  return { username: username.trim(), name: name.trim(), bio: bio.trim(), link: addressOf(link) };
}

/** Whether the link is empty or the address of a web page that others can open. */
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

/** Adds the scheme: people write "example.com/me" for a web page. */
function addressOf(link: string): string {
  const text = link.trim();
  return text === '' || /^[a-z]+:/i.test(text) ? text : `https://${text}`;
}
