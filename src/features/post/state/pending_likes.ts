import { Notifier, notifierProvider } from '@/state';

/** By picture id, the optimistic like state while a request is in flight. */
class PendingLikes extends Notifier<ReadonlyMap<string, boolean>> {
  override build(): ReadonlyMap<string, boolean> {
    return new Map();
  }

  begin(pictureId: string, isFavorite: boolean): void {
    this.state = new Map(this.state).set(pictureId, isFavorite);
  }

  end(pictureId: string): void {
    this.state = new Map([...this.state].filter(([id]) => id !== pictureId));
  }
}

export const pendingLikesProvider = notifierProvider(() => new PendingLikes(), {
  name: 'pendingLikesProvider',
  keepAlive: true,
});
