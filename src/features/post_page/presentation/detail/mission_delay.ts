/** In milliseconds, from a follow on a post's page to the quest that it has completed. */
export const missionDelay = 500;
