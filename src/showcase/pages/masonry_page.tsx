/*
 * Fills the masonry list with 5,000 drawn pictures at once, to show how it copes with a long feed.
 */
import type { PagedAsyncValue } from '@/shared/model/paged_async_value';
import { PagedMasonry } from '@/shared/presentation/lists/paged_masonry';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { type DrawnPicture, drawnPicture } from '../drawn_pictures';
import { PictureTile, pictureTileShape } from '../picture_tile';

/**
 * Built once when the module loads, so renders share one array. The status says that no page
 * follows, which is why fetching the next one does nothing.
 */
const pictures: PagedAsyncValue<DrawnPicture> = {
  fetchStatus: { kind: 'lastData' },
  items: Array.from({ length: 5000 }, (_, index) => drawnPicture(index)),
};

/** A feed as long as a feed gets. */
export function MasonryPage() {
  return (
    <ScrollArea>
      <PagedMasonry
        value={pictures}
        onFetchNextPage={() => {}}
        shape={pictureTileShape}
        renderItem={(picture) => <PictureTile picture={picture} />}
      />
    </ScrollArea>
  );
}
