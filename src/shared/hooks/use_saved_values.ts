import { useState } from 'react';
import { valueKey } from '@/state';

type Part<T> = Partial<T> | ((values: T) => Partial<T>);

/**
 * A form's values. They follow what is saved, which another device may change, until their user
 * changes any. Then all of them stay, and follow again once they are saved.
 */
export function useSavedValues<T extends object>(
  saved: T,
  first: T,
): readonly [T, (part: Part<T>) => void] {
  const [form, setForm] = useState({ values: first, isOwn: !isSame(first, saved), before: saved });
  if (!isSame(saved, form.before)) {
    const isOwn = form.isOwn && !isSame(form.values, saved);
    setForm({ values: isOwn ? form.values : saved, isOwn, before: saved });
  }
  const change = (part: Part<T>) =>
    setForm(({ values, before }) => {
      const changed = typeof part === 'function' ? part(values) : part;
      return { values: { ...values, ...changed }, isOwn: true, before };
    });
  return [form.values, change];
}

function isSame(first: object, second: object): boolean {
  return valueKey(first) === valueKey(second);
}
