import type { ReactNode } from 'react';
import { checkLoginObj } from '@/features/auth/data/check_login_obj';
import { getRestrictData } from '@/features/auth/presentation/restriction/get_restrict_data';
import { getMyProfile } from '@/features/profile/state/my_profile';
import type { BuildContext } from '@/router';
import type { GeneratedImage, InviteMission, Mission, Post } from '@/router/route_types';
import type { Result } from '@/shared/domain/result';
import { provider, type Ref } from '@/state';

export interface TicketInfo {
  readonly name: string;
  readonly count: number;
}

export type ContestVoteItem = object;
export type LoginDates = object;

/** The day's login bonus. */
export interface TicketDistResponse {
  /** Whether this very request has granted it. */
  readonly supply?: boolean | undefined;
  readonly ticket?: readonly TicketInfo[] | undefined;
  /** When the bonus expires, as text. */
  readonly exp?: string | undefined;
  /** Cleared by coming back today. */
  readonly mission?: Mission | undefined;
  readonly voteItems?: readonly ContestVoteItem[] | undefined;
  readonly error?: string | undefined;
  readonly loginDates?: LoginDates | undefined;
}

/**
 * What the tab shell asks of other features. One that is absent is not built yet: its pop-up is left
 * out, and a link to it opens the page that says so. A feature joins by its line below.
 */
export interface JoinedFeatures {
  readonly ticketDist?: (email: string, ref: Ref) => Promise<Result<TicketDistResponse>>;
  readonly recordLoginBonus?: (ref: Ref, time: Date) => void;
  readonly keepLoginDates?: (ref: Ref, dates: LoginDates) => void;
  readonly rookieBonusDialog?: (exp: string) => ReactNode;
  readonly dailyBonusDialog?: (
    isLaunch: boolean,
    tickets: readonly TicketInfo[],
    exp: string,
  ) => ReactNode;

  readonly recordContestBonus?: (ref: Ref, time: Date) => void;
  readonly contestDailyBonusDialog?: (
    items: readonly ContestVoteItem[],
    isLaunch: boolean,
  ) => ReactNode;

  /** Whether a mission is one to congratulate on. */
  readonly isMissionToShow?: (ref: Ref, mission: Mission) => boolean;
  readonly missionClearDialog?: (mission: Mission) => ReactNode;
  readonly showMissionClearDialog?: (
    context: BuildContext,
    delay: number,
    mission: Mission | undefined,
    onClosed: () => void,
    ref: Ref,
  ) => Promise<void>;
  readonly inviteMissionClearDialog?: (mission: InviteMission) => ReactNode;

  readonly checkLoginObj?: (ref: Ref) => void;
  readonly getRestrictData?: (context: BuildContext, ref: Ref) => Promise<void>;
  readonly getMyProfile?: (context: BuildContext, ref: Ref) => Promise<void>;

  readonly showShareBottomSheet?: (context: BuildContext, image: GeneratedImage) => Promise<void>;
  readonly getPost?: (ref: Ref, pictureId: string) => Promise<Result<Post>>;
  /** Gives the id of the collection that an invitation link opens. */
  readonly isValidInviteLink?: (ref: Ref, invitationLinkId: string) => Promise<Result<string>>;
  readonly getMainCharacterWithChatRoom?: (
    ref: Ref,
  ) => Promise<Result<{ readonly roomId: string; readonly roomTitle: string } | undefined>>;
}

export const joinedFeaturesProvider = provider<JoinedFeatures>(
  () => ({ checkLoginObj, getRestrictData, getMyProfile }),
  { name: 'joinedFeaturesProvider' },
);
