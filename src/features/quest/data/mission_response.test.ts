/*
 * Checks both ways of reading a quest from the service's JSON: `readMission` throws on a malformed
 * one, while `missionOf` answers undefined.
 */
import { expect, test } from 'vitest';
import { missionOf, readMission } from './mission_response';

/**
 * Valid, but with edge cases: the id is null, `level` is absent, and 3.7 diamonds are cut to 3.
 */
const mission = {
  mission_state_id: null,
  mission_type: 'POST',
  diamonds: 3.7,
  invite_slots: 0,
  target_times: 5,
  current_times: 5,
  reward_received: false,
  status: 'ACHIEVED',
};

test('a quest is read with whole numbers, and without an id', () => {
  expect(readMission(mission)).toMatchObject({ missionType: 'post', diamonds: 3 });
  expect(readMission(mission).missionId).toBeUndefined();
  expect(missionOf({ mission })).toEqual(readMission(mission));
});

// Each row spoils one field of the valid quest, so that field alone causes the `TypeError`.
test.each([
  { mission_type: 'DANCE' },
  { status: 'DONE' },
  { diamonds: '3' },
  { reward_received: 0 },
])('with %j the list of quests fails, but not an action whose answer contains it', (fault) => {
  const faulty = { ...mission, ...fault };
  expect(() => readMission(faulty)).toThrow(TypeError);
  expect(missionOf({ mission: faulty })).toBeUndefined();
});

test.each([{}, { mission: null }, { mission: 'POST' }])('%j contains no quest', (answer) => {
  expect(missionOf(answer)).toBeUndefined();
});
