import { expect, test } from 'vitest';
import { Container } from '@/state';
import { testContext } from '@/testing/test_context';
import { guestDesign } from '../state/held_design';
import { navigateToCharacterGenerateScreen } from './open_design';

const begun = { entries: [], currentIndex: 0 };

test.each([
  [['OnboardingRoute'], false],
  [['OnboardingRoute', 'V3CharacterGenerateRoute', 'SignUpRoute', 'LogInRoute'], true],
])('a guest who asks for a design from %j goes on with the last one: %s', (names, goesOn) => {
  const ref = new Container();
  ref.notifier(guestDesign.historyProvider).set(begun);
  const router = { push: async () => {}, pages: names.map((name) => ({ route: { name } })) };
  void navigateToCharacterGenerateScreen(testContext({ router }), ref, {
    beforeUserRegistrationComplete: true,
    firstPicture: 'standing.webp',
  });
  expect(ref.read(guestDesign.historyProvider) === begun).toBe(goesOn);
});
