import { useState } from 'react';
import { hapticImpact } from '@/platform/haptics';
import { useBuildContext } from '@/router';
import { useStream } from '@/shared/hooks/use_stream';
import { useL10n } from '@/shared/l10n/use_l10n';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { useProviderRef } from '@/state/react';
import type { FollowState } from '../domain/relation';
import { peopleChangesProvider } from '../state/people_bus';
import type { FollowTarget } from '../state/relations';
import styles from './follow_button.module.css';
import { changeFollow } from './on_follow';

interface Props extends FollowTarget {
  /** Fills the available width, as on a profile. */
  readonly isLarge?: boolean;
  /** In milliseconds: when to congratulate on a quest that the follow has completed. */
  readonly missionDelay?: number;
}

/** Follows somebody, or sends a request to a private account; pressed again, it undoes either. */
export function FollowButton({ isLarge = false, missionDelay, ...target }: Props) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const state = useFollowState(target);
  return (
    <FollowPill
      {...state}
      isLarge={isLarge}
      onPressed={() => changeFollow(context, ref, { ...target, ...state }, missionDelay)}
    />
  );
}

interface PillProps extends FollowState {
  readonly isLarge?: boolean;
  readonly onPressed: () => unknown;
}

/** The button alone, for callers that keep the state and handle the press. */
export function FollowPill({ isLarge = false, onPressed, ...state }: PillProps) {
  const l10n = useL10n();
  const label = state.isRequested ? l10n.awaitingFollowApproval : l10n.follow;
  const look = state.isFollow || state.isRequested ? styles.quiet : styles.filled;
  return (
    <button
      type="button"
      className={`${look} ${isLarge ? styles.large : ''}`}
      onClick={({ detail: tapCount }) => {
        // If the first tap is answered before the second, a double tap would undo itself.
        if (tapCount > 1) return;
        hapticImpact('medium');
        onPressed();
      }}
    >
      <ScaleDown>{state.isFollow ? l10n.followingStatus : label}</ScaleDown>
    </button>
  );
}

/** Subscribes by itself, as callers may not store all of a change: a post has no `isRequested`. */
function useFollowState(target: FollowTarget): FollowState {
  const [isFollow, setFollow] = useLatest(target.isFollow);
  const [isRequested, setRequested] = useLatest(target.isRequested);
  useStream(peopleChangesProvider, (change) => {
    if (change.kind !== 'follow' || change.username !== target.username) return;
    setFollow(change.isFollow);
    setRequested(change.isRequested);
  });
  return { isFollow, isRequested: isRequested && !isFollow };
}

/** The value that was set or the one that is passed in, whichever changed last. */
function useLatest(given: boolean) {
  const [value, setValue] = useState(given);
  const [lastGiven, setLastGiven] = useState(given);
  if (given !== lastGiven) {
    setLastGiven(given);
    setValue(given);
  }
  return [value, setValue] as const;
}
