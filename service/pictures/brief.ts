/*
 * Reads a prompt into the few facts that the painters need. The text is translated and lowercased
 * first, and the word tables, the person test and the colour search all work on that one form,
 * which is also passed on in the brief. Where no word settles the light or the place, a generator
 * seeded with the text and the seed picks one.
 */
import { translate } from '../world/language';
import { namedColor } from './color';
import { Random } from './random';

export type Light = 'day' | 'dawn' | 'sunset' | 'night' | 'rain' | 'space' | 'underwater';
export type Place =
  | 'hills'
  | 'sea'
  | 'forest'
  | 'city'
  | 'mountains'
  | 'flowers'
  | 'castle'
  | 'room'
  | 'desert'
  | 'none';

/** What the painter has understood of a prompt. */
export interface Brief {
  readonly light: Light;
  readonly place: Place;
  /** A colour that describes the scene, not a person's hair or clothes. */
  readonly tint?: string;
  readonly hasPerson: boolean;
  readonly text: string;
}

/**
 * The first match wins, so order is priority: "rainy night" is night, and the air effects still
 * add the rain from the text.
 */
const lights: readonly (readonly [Light, RegExp])[] = [
  ['underwater', /underwater|mermaid|coral|aquarium/],
  ['space', /\bspace|planet|galaxy|nebula|universe/],
  ['night', /night|moon|star|neon|firework|firefl|aurora|halloween|lantern|midnight/],
  ['sunset', /sunset|evening|dusk|twilight|golden hour/],
  ['dawn', /sunrise|dawn|morning|dreamy|pastel/],
  ['rain', /rain(?!bow)|storm|cloudy|grey sky|gray sky|fog|mist/],
  ['day', /day|blue sky|summer|noon/],
];

/**
 * Flowers stand here twice, so that "sunflower" beats the sea but "rose by the sea" does not.
 */
const places: readonly (readonly [Place, RegExp])[] = [
  ['none', /plain background|white background|simple background/],
  ['room', /room|library|cafe|window|kitchen|indoors|piano|shop/],
  ['castle', /castle|palace|kingdom|princess|knight|church/],
  ['city', /city|street|neon|town|station|train|cyberpunk|rooftop|urban|building/],
  ['flowers', /flower field|sunflower|hydrangea|tulip|meadow|garden/],
  ['sea', /\bsea\b|ocean|beach|island|ship|harbou?r|waves|lake|river|summer/],
  ['forest', /forest|woods|tree|elf|fairy|shrine|witch|autumn/],
  ['flowers', /flower(?! crown)|field|rose|spring|cherry blossom/],
  ['mountains', /mountain|snow|winter|waterfall|aurora|cliff|christmas/],
  ['desert', /desert|dune|sand|pyramid/],
];

const PERSON =
  /girl|boy|couple|friends|sisters|brothers|woman|man\b|lady|princess|prince|knight|elf|witch|angel|demon|vampire|idol|maid|wizard|solo|portrait|hair|eyes|smile|kimono|uniform|dress|she|he\b/;

export function readPrompt(prompt: string, seed: string): Brief {
  const text = translate(prompt).toLowerCase();
  const random = new Random(`${text} ${seed}`);
  const place = places.find(([, words]) => words.test(text))?.[0];
  const light = lights.find(([, words]) => words.test(text))?.[0];
  return {
    text,
    light: light ?? random.pick(['day', 'day', 'dawn', 'sunset']),
    place: place ?? random.pick(['hills', 'flowers', 'sea', 'mountains']),
    tint: sceneColor(text),
    hasPerson: PERSON.test(text) || (place === undefined && light === undefined),
  };
}

/**
 * Drops hair, eyes and clothes with up to two words before them, then takes the first colour left:
 * "long blue hair, red sunset" gives red.
 */
function sceneColor(text: string): string | undefined {
  const loose = text.replace(
    /\b\w+ (?:\w+ )?(?:hair|eyes?|dress|coat|jacket|hoodie|kimono|hat|ribbon)\b/g,
    '',
  );
  for (const word of loose.split(/[^a-z]+/)) {
    const color = namedColor(word);
    if (color) return color;
  }
  return undefined;
}
