import { optionLabels } from './design_options';
import { type ConfigurationValue, numbered } from './remote_configuration';

/** The texts of the remote configuration in Japanese. */
export const japaneseConfiguration: Readonly<Record<string, ConfigurationValue>> = {
  beauty_scope_description: '数値が大きいほど、整った美しい仕上がりになります。',
  scope_help_title: '美麗スコープ',
  scope_help_content:
    '数値が小さいと、ラフで個性的なイラストに。大きいと、光や顔や線がなめらかになります。',
  scope_help_left_example_title: '小さい',
  scope_help_right_example_title: '大きい',

  transfer_description: 'この画像の色づかいとタッチを、新しいイラストに取り入れます。',
  transfer_help_title: '画風変換',
  transfer_help_content:
    '好きな画風の画像を3枚まで選べます。画像に描かれているものは反映されません。',
  transfer_help_left_example_title: '画風の画像',
  transfer_help_right_example_title: '結果',

  character_prompt: optionLabels('ja'),
  image_to_character_notes: JSON.stringify([
    '1人の顔がはっきり写っている画像を使ってください。',
    '自分で使う権利のある画像だけをアップロードしてください。',
    '小さい画像や暗い画像では、うまくいかないことがあります。',
  ]),
  restrict_reason: JSON.stringify({
    1: '不適切な内容の投稿',
    2: '他者の権利を侵害する投稿',
    3: '他者を傷つけるコメント',
    4: 'スパムや宣伝',
  }),
  ai_model_description: JSON.stringify({
    1: '最初のモデル。やわらかな色合いで、サイズも自由。',
    2: 'くっきりした線で、サイズも自由。',
    3: 'いちばんのおすすめ。ツーショットも美麗スコープも。',
    4: 'すばやく描けるので、アイデア出しに。',
    5: '画像の輪郭と奥行きをなぞって描きます。',
  }),
  tips: JSON.stringify({
    rookie: numbered([
      { title: 'まずはシンプルに', body: '最初の1枚は、3〜4つのワードで十分です。' },
      { title: 'テーマを使ってみよう', body: '質問に答えるだけで、プロンプトができあがります。' },
      { title: 'あなたのキャラクター', body: 'キャラクターを選ぶと、どのイラストにも登場します。' },
    ]),
    normal: numbered([
      {
        title: '光から決めよう',
        body: '「夕焼け」や「月明かり」で、イラストの雰囲気が変わります。',
      },
      { title: 'いらないものは外そう', body: '「除外する要素」に入れたものは描かれません。' },
      { title: '残しておこう', body: '履歴に残るのは24時間。お気に入りは投稿しましょう。' },
      { title: 'チケット', body: '無料チケットは2時間ごとに増えます。' },
    ]),
  }),
  faq: JSON.stringify([
    {
      question: 'ダイヤはどうすればもらえますか？',
      answer: '毎日アプリを開く、クエストを達成する、レベルを上げるともらえます。',
    },
    {
      question: '作成したイラストはどこにありますか？',
      answer: '24時間は履歴に、投稿したあとはマイページにあります。',
    },
    {
      question: '上のリーグに行くには？',
      answer: 'リーグはレベルで決まります。作成、いいね、コメントで経験値がたまります。',
    },
    {
      question: '一部のイラストが隠れているのはなぜですか？',
      answer: 'センシティブな可能性があるためです。プライバシーでフィルターを解除できます。',
    },
  ]),
};
