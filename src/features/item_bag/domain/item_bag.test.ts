/*
 * Checks that the day shown for a login bonus follows the expiry as the service wrote it, whatever
 * the device's time zone.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { en } from '@/gen_l10n/en';
import { readBlueDiamond } from '../data/item_bag_response';
import { grantSource } from './item_bag';

afterEach(() => void vi.unstubAllEnvs());

test.each(['2024-10-10T20:00:00Z', '2024-10-10T00:00:00'])(
  'a grant that ends at %s is of 10/7 in any zone',
  (exp) => {
    // 20:00Z is already 10/11 in Tokyo, so local fields would give 10/8 here instead of 10/7.
    vi.stubEnv('TZ', 'Asia/Tokyo');
    const grant = readBlueDiamond({ exp, count: 1, reward_type: 'LOGIN_BONUS' });
    expect(grantSource(grant, en)).toBe('10/7 Free Distribution');
  },
);
