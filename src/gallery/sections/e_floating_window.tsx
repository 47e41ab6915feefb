import { useBuildContext } from '@/router';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { galleryRoute } from '../gallery_route';
import { Specimen } from '../specimen';

export const title = 'Floating window';

export function Section() {
  const context = useBuildContext();
  return (
    <Specimen name="Pages that can be made small">
      {[1, 2].map((number) => (
        <AppOutlinedButton
          key={number}
          text={`Page ${number}`}
          onPressed={() => void context.router.push(galleryRoute('FloatingPage', { number }))}
        />
      ))}
      <AppOutlinedButton
        text="5,000 pictures"
        onPressed={() => void context.router.push(galleryRoute('MasonryPage'))}
      />
    </Specimen>
  );
}
