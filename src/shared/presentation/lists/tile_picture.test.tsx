// @vitest-environment happy-dom
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderPage } from '@/testing/render_page';
import { TimeLineNetworkImage } from '../pictures/network_images';
import { CurrentTile, TilePicture } from './tile_picture';
import { TilePlaces } from './tile_places';

test('a tile whose picture has no address does not wait for it', async () => {
  // Showing a tile in view fades in the first child of its list item with `animate`. `isInView` is
  // true here, so this stub takes that call.
  Element.prototype.animate = () => ({}) as Animation;
  const tile = {
    places: new TilePlaces(),
    key: 'a',
    index: 0,
    lane: () => 0,
    keptHeight: () => 0,
    isInView: () => true,
  };
  await renderPage(
    <li>
      <CurrentTile value={tile}>
        <TilePicture>
          <TimeLineNetworkImage url="" size={100} />
        </TilePicture>
      </CurrentTile>
    </li>,
  );
  // The layout effect first sets the attribute, as no ratio is known for key 'a'; only `show`
  // removes it again.
  expect(screen.getByRole('listitem').hasAttribute('data-waits')).toBe(false);
});
