import { optionLabels } from './design_options';
import { type ConfigurationValue, numbered } from './remote_configuration';

/** The texts of the remote configuration in Russian. */
export const russianConfiguration: Readonly<Record<string, ConfigurationValue>> = {
  beauty_scope_description: 'Насколько арт следует классическим канонам красоты.',
  scope_help_title: 'Эстетика',
  scope_help_content:
    'При низком значении арт остаётся небрежным и самобытным. Высокое смягчает свет, лица и линии.',
  scope_help_left_example_title: 'Низкая',
  scope_help_right_example_title: 'Высокая',

  transfer_description: 'Новый арт перенимает цвета и манеру этого изображения.',
  transfer_help_title: 'Перенос стиля',
  transfer_help_content:
    'Выберите до трёх изображений, стиль которых вам нравится. Их сюжет не переносится.',
  transfer_help_left_example_title: 'Образец стиля',
  transfer_help_right_example_title: 'Результат',

  character_prompt: optionLabels('ru'),
  image_to_character_notes: JSON.stringify([
    'Выберите изображение, где один человек и хорошо видно лицо.',
    'Загружайте только то, что вы вправе использовать.',
    'С маленькими и тёмными изображениями результат непредсказуем.',
  ]),
  restrict_reason: JSON.stringify({
    1: 'Посты с неприемлемым содержанием.',
    2: 'Посты, нарушающие чужие права.',
    3: 'Оскорбительные комментарии.',
    4: 'Спам или реклама.',
  }),
  ai_model_description: JSON.stringify({
    1: 'Самый первый. Мягкие цвета, любой размер.',
    2: 'Чёткие линии, любой размер.',
    3: 'Наш лучший. Рисует и двух персонажей.',
    4: 'Быстрый, для набросков.',
    5: 'Повторяет контуры и глубину изображения.',
  }),
  tips: JSON.stringify({
    rookie: numbered([
      { title: 'Начните с простого', body: 'Для первого арта хватит трёх-четырёх слов.' },
      { title: 'Попробуйте тему', body: 'Тема задаст пару вопросов и напишет промпт за вас.' },
      { title: 'Ваш персонаж', body: 'Выберите персонажа, и он появится на каждом арте.' },
    ]),
    normal: numbered([
      { title: 'Сначала свет', body: 'Слова вроде «sunset» или «moonlight» меняют весь арт.' },
      { title: 'Уберите лишнее', body: 'В поле «Исключить» напишите, чего не хотите видеть.' },
      { title: 'Не потеряйте', body: 'Арты хранятся в истории 24 часа. Опубликуйте лучшие.' },
      { title: 'Билеты', body: 'Бесплатные билеты пополняются каждые два часа.' },
    ]),
  }),
  faq: JSON.stringify([
    {
      question: 'Как получить алмазы?',
      answer: 'Заходите в приложение каждый день, выполняйте квесты и повышайте уровень.',
    },
    {
      question: 'Где мои арты?',
      answer: 'Первые 24 часа они лежат в истории, а после публикации — в вашем профиле.',
    },
    {
      question: 'Как попасть в лигу выше?',
      answer: 'Лига зависит от уровня. Опыт дают арты, лайки и комментарии.',
    },
    {
      question: 'Почему некоторые арты скрыты?',
      answer: 'Возможно, это деликатный контент. Фильтр отключается в разделе «Приватность».',
    },
  ]),
};
