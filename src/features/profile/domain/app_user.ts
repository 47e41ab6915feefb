import type { Identifiable } from '@/shared/model/paged_async_value';
import type { Relation } from './relation';

/** A person as a list shows them. */
export interface AppUser extends Identifiable, Relation {
  readonly username: string;
  readonly profileName: string | undefined;
  readonly iconS3: readonly string[];
}
