import type { SupportedLocale } from '@/gen_l10n/l10n';
import { useWatch } from '@/state/react';
import { l10nProvider } from './l10n_provider';

/** What a screen reader calls the controls that show no text. */
interface ControlNames {
  readonly back: string;
  readonly copy: string;
  readonly help: string;
  readonly loading: string;
  readonly showPassword: string;
  readonly page: (number: number) => string;
}

const controlNames: Readonly<Record<SupportedLocale, ControlNames>> = {
  en: {
    back: 'Back',
    copy: 'Copy',
    help: 'Help',
    loading: 'Loading',
    showPassword: 'Show password',
    page: (number) => `Page ${number}`,
  },
  id: {
    back: 'Kembali',
    copy: 'Salin',
    help: 'Bantuan',
    loading: 'Memuat',
    showPassword: 'Tampilkan kata sandi',
    page: (number) => `Halaman ${number}`,
  },
  ja: {
    back: '戻る',
    copy: 'コピー',
    help: 'ヘルプ',
    loading: '読み込み中',
    showPassword: 'パスワードを表示',
    page: (number) => `${number}ページ`,
  },
  ko: {
    back: '뒤로',
    copy: '복사',
    help: '도움말',
    loading: '불러오는 중',
    showPassword: '비밀번호 표시',
    page: (number) => `${number}페이지`,
  },
  ru: {
    back: 'Назад',
    copy: 'Копировать',
    help: 'Справка',
    loading: 'Загрузка',
    showPassword: 'Показать пароль',
    page: (number) => `Страница ${number}`,
  },
  zh: {
    back: '返回',
    copy: '複製',
    help: '說明',
    loading: '載入中',
    showPassword: '顯示密碼',
    page: (number) => `第 ${number} 頁`,
  },
};

export function useControlNames(): ControlNames {
  return controlNames[useWatch(l10nProvider, (l10n) => l10n.localeName)];
}
