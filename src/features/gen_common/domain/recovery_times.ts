const hour = 60 * 60 * 1000;
/** Free tickets are refilled at every even hour UTC, the blue diamonds at midnight UTC. */
const ticketRhythm = 2 * hour;
const diamondRhythm = 24 * hour;

export function untilNextTicket(now: number): number {
  return ticketRhythm - (now % ticketRhythm);
}

export function untilNextDiamonds(now: number): number {
  return diamondRhythm - (now % diamondRhythm);
}

export function hoursAndMinutes(milliseconds: number): readonly [hours: number, minutes: number] {
  return [Math.floor(milliseconds / hour), Math.floor((milliseconds % hour) / 60_000)];
}
