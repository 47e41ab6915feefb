import type { L10n, SupportedLocale } from '@/gen_l10n/l10n';
import { useWatch } from '@/state/react';
import { l10nProvider } from './l10n_provider';

/** The accessible names of controls without text. */
interface ControlNames {
  readonly actions: string;
  readonly back: string;
  readonly copy: string;
  readonly emblem: string;
  readonly decline: string;
  readonly enlarge: string;
  readonly filter: string;
  readonly help: string;
  readonly loading: string;
  readonly locked: string;
  readonly minimize: string;
  readonly nextPicture: string;
  readonly showPassword: string;
  readonly shuffle: string;
  readonly swap: string;
  readonly undo: string;
  readonly redo: string;
  readonly page: (number: number) => string;
}

const controlNames: Readonly<Record<SupportedLocale, ControlNames>> = {
  en: {
    actions: 'Actions',
    back: 'Back',
    copy: 'Copy',
    emblem: 'Emblem',
    decline: 'Decline',
    enlarge: 'Enlarge',
    filter: 'Filter',
    help: 'Help',
    loading: 'Loading',
    locked: 'Locked',
    minimize: 'Minimize',
    nextPicture: 'Next picture',
    showPassword: 'Show password',
    shuffle: 'Add random words',
    swap: 'Swap',
    undo: 'Undo',
    redo: 'Redo',
    page: (number) => `Page ${number}`,
  },
  id: {
    actions: 'Tindakan',
    back: 'Kembali',
    copy: 'Salin',
    emblem: 'Emblem',
    decline: 'Tolak',
    enlarge: 'Perbesar',
    filter: 'Filter',
    help: 'Bantuan',
    loading: 'Memuat',
    locked: 'Terkunci',
    minimize: 'Perkecil',
    nextPicture: 'Gambar berikutnya',
    showPassword: 'Tampilkan kata sandi',
    shuffle: 'Tambahkan kata acak',
    swap: 'Tukar',
    undo: 'Urungkan',
    redo: 'Ulangi',
    page: (number) => `Halaman ${number}`,
  },
  ja: {
    actions: '操作',
    back: '戻る',
    copy: 'コピー',
    emblem: 'エンブレム',
    decline: '辞退',
    enlarge: '拡大',
    filter: '絞り込み',
    help: 'ヘルプ',
    loading: '読み込み中',
    locked: 'ロック中',
    minimize: '小さく表示',
    nextPicture: '次の画像',
    showPassword: 'パスワードを表示',
    shuffle: 'ランダムなワードを追加',
    swap: '入れ替え',
    undo: '元に戻す',
    redo: 'やり直す',
    page: (number) => `${number}ページ`,
  },
  ko: {
    actions: '작업',
    back: '뒤로',
    copy: '복사',
    emblem: '엠블럼',
    decline: '거절',
    enlarge: '확대',
    filter: '필터',
    help: '도움말',
    loading: '불러오는 중',
    locked: '잠김',
    minimize: '작게 보기',
    nextPicture: '다음 이미지',
    showPassword: '비밀번호 표시',
    shuffle: '무작위 단어 추가',
    swap: '바꾸기',
    undo: '실행 취소',
    redo: '다시 실행',
    page: (number) => `${number}페이지`,
  },
  ru: {
    actions: 'Действия',
    back: 'Назад',
    copy: 'Копировать',
    emblem: 'Эмблема',
    decline: 'Отклонить',
    enlarge: 'Развернуть',
    filter: 'Фильтр',
    help: 'Справка',
    loading: 'Загрузка',
    locked: 'Недоступно',
    minimize: 'Свернуть',
    nextPicture: 'Следующая картинка',
    showPassword: 'Показать пароль',
    shuffle: 'Добавить случайные слова',
    swap: 'Поменять местами',
    undo: 'Отменить',
    redo: 'Повторить',
    page: (number) => `Страница ${number}`,
  },
  zh: {
    actions: '操作',
    back: '返回',
    copy: '複製',
    emblem: '徽章',
    decline: '拒絕',
    enlarge: '放大',
    filter: '篩選',
    help: '說明',
    loading: '載入中',
    locked: '未解鎖',
    minimize: '縮小',
    nextPicture: '下一張圖片',
    showPassword: '顯示密碼',
    shuffle: '加入隨機詞語',
    swap: '交換',
    undo: '復原',
    redo: '重做',
    page: (number) => `第 ${number} 頁`,
  },
};

export function controlNamesOf({ localeName }: L10n): ControlNames {
  return controlNames[localeName];
}

export function useControlNames(): ControlNames {
  return controlNamesOf(useWatch(l10nProvider));
}
