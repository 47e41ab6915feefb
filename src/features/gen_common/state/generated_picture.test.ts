/*
 * Tests how the state of one generated picture moves between generating, generated, upscaling and
 * choosing a result, and how the history follows it. Each test drives the notifier of picture 7
 * and reads both providers from a fresh container. Calls that don't fit the current state are
 * expected to change nothing.
 */
import { beforeEach, expect, test } from 'vitest';
import { Container, override } from '@/state';
import type { GeneratedImage } from '../domain/generated_image';
import { requestedPicture } from '../domain/requested_picture';
import { generateHistoryRepositoryProvider } from '../history/data/generate_history_repository';
import { generateHistoriesProvider } from '../history/state/generate_histories';
import { type GeneratePictureStateNotifier, generatedPictureProvider } from './generated_picture';

const requested = requestedPicture('7', 't2i', { aiModelId: 3, themeInputDataList: [] });
const finished: GeneratedImage = {
  ...requested,
  previewImageUrl: 'full',
  rawImageUrl: 'full',
  compressedImageUrl: 'small',
};
/**
 * The base addresses equal those of the finished picture, so a test can tell which of the two was
 * chosen.
 */
const choice = {
  baseFullSizeImageUrl: 'full',
  baseCompressedImageUrl: 'small',
  upscaledFullSizeImageUrl: 'big',
  upscaledCompressedImageUrl: 'big small',
};

let ref: Container;
let notifier: GeneratePictureStateNotifier;
const state = () => ref.read(generatedPictureProvider('7'));
const entry = () => ref.read(generateHistoriesProvider).items[0];
/**
 * There is no picture to return before anything is opened or while it is being generated.
 */
const picture = () => {
  const now = state();
  return now === undefined || now.kind === 'generating' ? undefined : now.picture;
};

beforeEach(() => {
  // The history starts empty, so an entry that a test finds was put there by the notifier.
  const histories = { getGenerateHistories: async () => ({ ok: true, value: [] }) };
  ref = new Container([override(generateHistoryRepositoryProvider, histories as never)]);
  ref.listen(generatedPictureProvider('7'), () => {});
  ref.listen(generateHistoriesProvider, () => {});
  notifier = ref.notifier(generatedPictureProvider('7'));
});

test('an upscale leads from the picture to the choice and back to a picture', () => {
  notifier.open({ kind: 'generating', pictureId: '7' });
  // Nothing can be upscaled before the picture exists, so this call and the next leave the state
  // at generating.
  notifier.startUpScaling();
  notifier.finishUpScaling(choice);
  expect(state()?.kind).toBe('generating');

  notifier.generated(finished);
  notifier.updateToEditedPicture({
    bytes: undefined,
    previewImageUrl: 'edit',
    compressedImageUrl: 'edit',
  });
  // The upscale starts from the finished picture: the edit made just before is gone from the
  // expected state.
  notifier.startUpScaling();
  expect(state()).toEqual({
    kind: 'upScaling',
    picture: { ...finished, upScaleStatus: 'upScaleInProgress' },
  });
  expect(entry()?.upScaleStatus).toBe('upScaleInProgress');
  notifier.finishUpScaling(choice);
  expect(state()).toMatchObject({ kind: 'selectUpScaleResult', ...choice });
  // A second start must not discard the choice that is waiting for the user.
  notifier.startUpScaling();
  expect(state()?.kind).toBe('selectUpScaleResult');

  // The compressed address comes first, the full one second. The full one becomes both preview and
  // raw image.
  notifier.updateToUpScaledPicture('big small', 'big');
  const replaced = {
    previewImageUrl: 'big',
    rawImageUrl: 'big',
    compressedImageUrl: 'big small',
    upScaleStatus: 'upScaleCompletedAndReplaced',
  };
  // The picture shown and its history entry have to agree after the replacement.
  expect([picture(), entry()]).toMatchObject([replaced, replaced]);
});

test('resetting edits brings back the picture from before the first of them', () => {
  notifier.open({ kind: 'generated', picture: finished });
  for (const name of ['first', 'second']) {
    const bytes = new Blob([name]);
    notifier.updateToEditedPicture({
      bytes,
      previewImageUrl: name,
      compressedImageUrl: `${name} small`,
    });
  }
  // An edit changes the preview but leaves the raw image at full. The reset then skips the first
  // edit too, and goes straight back to the finished picture.
  expect(picture()).toMatchObject({ isEdit: true, previewImageUrl: 'second', rawImageUrl: 'full' });
  notifier.updateToResetEdit();
  expect(picture()).toEqual(finished);
});

test('opening a picture again does not reset a newer state', () => {
  notifier.open({ kind: 'generating', pictureId: '7' });
  notifier.open({ kind: 'generated', picture: finished });
  expect(state()?.kind).toBe('generated');
  // Generating is the older stage here, so opening with it must not hide the finished picture.
  notifier.open({ kind: 'generating', pictureId: '7' });
  expect(state()?.kind).toBe('generated');

  notifier.startUpScaling();
  notifier.finishUpScaling(choice);
  notifier.open({ kind: 'upScaling', picture: finished });
  expect(state()?.kind).toBe('selectUpScaleResult');
  notifier.cancelUpScaling();
  // After the cancel, neither reopening the upscale nor its late result may bring the choice back.
  notifier.open({ kind: 'upScaling', picture: finished });
  notifier.finishUpScaling(choice);
  expect(state()).toEqual({ kind: 'generated', picture: finished });
});

test('a finished picture is at the top of the history once, before it is shown', () => {
  const seen: number[] = [];
  // Records the length of the history at each change of the picture's state. A first value of 0
  // would mean that the picture was shown before its entry existed.
  ref.listen(generatedPictureProvider('7'), () =>
    seen.push(ref.read(generateHistoriesProvider).items.length),
  );
  notifier.generated(finished);
  // The same picture may be reported twice; the second report must not add another entry.
  notifier.generated(finished);
  expect(seen[0]).toBe(1);
  expect(ref.read(generateHistoriesProvider).items).toHaveLength(1);
});
