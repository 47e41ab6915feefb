import type { Preferences } from '@/platform/preferences';
import { overriddenProvider } from '@/state';

export const preferenceProvider = overriddenProvider<Preferences>('preferenceProvider');
