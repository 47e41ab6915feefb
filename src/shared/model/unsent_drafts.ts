import { provider, type Ref } from '@/state';

/** All drafts that outlive their fields. */
export const draftsProvider = provider(() => new Set<{ readonly isEmpty: boolean }>(), {
  name: 'draftsProvider',
  keepAlive: true,
});

/** Whether there is an unsent text that would not outlive a reload. */
export function hasUnsentDraft(ref: Ref): boolean {
  return [...ref.read(draftsProvider)].some(({ isEmpty }) => !isEmpty);
}
