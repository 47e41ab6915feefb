/*
 * Holds the choice whether a post takes part in the active contest and carries it out on request.
 * The choice is compared with the post's entry as it was at the start, and `send` acts only on a
 * difference.
 */
import { useState } from 'react';
import type { Post } from '@/features/post/domain/post';
import { useBuildContext } from '@/router';
import { useProviderRef, useWatch } from '@/state/react';
import { activeContestData, activeContestsProvider } from '../state/active_contests';
import { contestToEdit, deletePictureFromContest, entryPictureToContest } from './contest_handlers';

interface EntryChoice {
  readonly isChosen: boolean;
  readonly isChanged: boolean;
  readonly choose: (isChosen: boolean) => void;
  /** Enters or withdraws the post, if the choice differs from its current state. */
  readonly send: () => Promise<void>;
}

/** Whether a published post should take part in the active contest. */
export function useEntryChoice(post: Post): EntryChoice {
  const context = useBuildContext();
  const ref = useProviderRef();
  const contest = activeContestData(useWatch(activeContestsProvider).value);
  // The initializer runs on the first render only, so later renders compare with the same entry.
  const [contestId] = useState(() => contestToEdit(ref, post));
  const isEntered = contestId === contest?.id;
  // The state stays undefined until the person chooses, so until then the default follows
  // `isEntered`. After `choose(false)` on an entered post, `isChanged` is true and `send`
  // withdraws it.
  const [isChosen = isEntered, choose] = useState<boolean>();
  const isChanged = isChosen !== isEntered;
  return {
    isChosen,
    isChanged,
    choose,
    async send() {
      if (contest === undefined || !isChanged) return;
      if (isChosen) await entryPictureToContest(context, ref, contest.id, post.pictureId);
      else await deletePictureFromContest(context, ref, post.pictureId);
    },
  };
}
