/*
 * Shows the text classes of the theme: the named styles, then each weight at four sizes, then a
 * greeting in six languages. Latin and Japanese letters stand side by side in the samples, so that
 * their fonts can be compared.
 */
import text from '@/shared/themes/text.module.css';
import { Specimen } from '../specimen';

export const title = 'Type';

const styles = ['title', 'heading', 'small', 'note'] as const;
/**
 * These classes are shown with an inline font size, multiplied by `--s`, which takes precedence
 * over a size in the class.
 */
const weights = ['normalRegular', 'normalBold', 'denseRegular', 'denseBold'] as const;

/**
 * The keys become `lang` attributes, by which a browser can choose the fitting glyphs for
 * characters that Chinese and Japanese share.
 */
const samples = {
  en: 'Hello, what shall we draw today?',
  ja: 'こんにちは、今日は何を描きましょう？',
  id: 'Halo, hari ini kita menggambar apa?',
  ko: '안녕하세요, 오늘은 무엇을 그릴까요?',
  ru: 'Привет! Что сегодня нарисуем?',
  zh: '你好，今天想畫些什麼呢？',
};

export function Section() {
  return (
    <>
      <Specimen name="Styles">
        {styles.map((style) => (
          <p key={style} className={text[style]} style={{ width: '100%' }}>
            {style}: The quick brown fox 描いてみよう
          </p>
        ))}
      </Specimen>
      {weights.map((style) => (
        <Specimen key={style} name={style}>
          {[12, 14, 16, 20].map((size) => (
            <p
              key={size}
              className={text[style]}
              style={{ width: '100%', fontSize: `calc(${size} * var(--s))` }}
            >
              {size} The quick brown fox 描いてみよう
            </p>
          ))}
        </Specimen>
      ))}
      <Specimen name="Languages">
        {Object.entries(samples).map(([language, sample]) => (
          <p key={language} lang={language} style={{ width: '100%' }}>
            {sample} <strong>{sample}</strong>
          </p>
        ))}
      </Specimen>
    </>
  );
}
