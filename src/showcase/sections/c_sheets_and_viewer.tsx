import { HeartStraightIcon } from '@phosphor-icons/react/dist/csr/HeartStraight';
import { ShareIcon } from '@phosphor-icons/react/dist/csr/Share';
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash';
import { useBuildContext } from '@/router';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { onShare } from '@/shared/presentation/pictures/on_share';
import {
  showAppContentBottomSheet,
  useSheetHeight,
} from '@/shared/presentation/sheets/show_app_content_bottom_sheet';
import { showAppListBottomSheet } from '@/shared/presentation/sheets/show_app_list_bottom_sheet';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { showImageDialog } from '@/shared/presentation/viewer/show_image_dialog';
import { useProviderRef } from '@/state/react';
import { drawnPicture } from '../drawn_pictures';
import { showcaseRoute } from '../showcase_route';
import { Specimen } from '../specimen';

export const title = 'Sheets and viewer';

const picture = new URL(drawnPicture(1).address, location.origin).href;

export function Section() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const tell = (message: string) => () => showToast(context, ref, message);
  const showList = () =>
    showAppListBottomSheet(context, [
      {
        icon: <HeartStraightIcon />,
        label: 'Like',
        onTap: tell('Liked'),
        onDoubleTap: tell('Liked twice'),
      },
      { icon: <ShareIcon />, label: 'Open a page', onTap: openPage },
      { icon: <TrashIcon />, label: 'Delete', color: 'var(--red)', onTap: tell('Deleted') },
    ]);
  const openPage = () => context.router.push(showcaseRoute('FloatingPage', { number: 1 }));
  const showContent = () => showAppContentBottomSheet(context, 'Comments', () => <Comments />);
  return (
    <>
      <Specimen name="Sheets">
        <AppOutlinedButton text="Actions" onPressed={showList} />
        <AppOutlinedButton text="Content" onPressed={showContent} />
      </Specimen>
      <Specimen name="Picture">
        <AppOutlinedButton text="View" onPressed={() => void showImageDialog(context, picture)} />
        <AppOutlinedButton
          text="Share"
          onPressed={() => onShare(context, ref, { imageUrl: picture, postId: 'showcase' })}
        />
        <AppOutlinedButton
          text="Share a missing one"
          onPressed={() => onShare(context, ref, { imageUrl: '/picture/missing.png' })}
        />
      </Specimen>
    </>
  );
}

function Comments() {
  const context = useBuildContext();
  const height = useSheetHeight();
  return (
    <>
      <ScrollArea>
        {Array.from({ length: 40 }, (_, index) => (
          <p key={drawnPicture(index).contentId} style={{ padding: 12 }}>
            {drawnPicture(index).title}
          </p>
        ))}
      </ScrollArea>
      <fieldset onFocus={height.raise} onBlur={height.lower}>
        <AppTextFormField value="" onChanged={() => {}} hintText="Comment" />
      </fieldset>
      <AppOutlinedButton
        text="Open a page above"
        onPressed={() => void context.router.push(showcaseRoute('FloatingPage', { number: 2 }))}
      />
    </>
  );
}
