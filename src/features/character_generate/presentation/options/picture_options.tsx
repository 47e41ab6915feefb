import { GenerateAttributeImageItem } from '@/features/gen_common/presentation/generate_attribute_image_item';
import { AppCenteredGridView } from '@/shared/presentation/layout/app_centered_grid_view';
import { categoryRules } from '../../domain/character_prompt_categories';
import { isSelected } from '../../domain/character_prompt_selection';
import { useOptionLabel } from '../labels';
import { OddEyeColors, TwoToneChoices } from './color_pairs';
import { filterOptions, type OptionPageProps } from './shown_options';
import { SubCategoryTab } from './sub_category_tab';

/** A grid of pictures, below tabs if the category has several. */
export function PictureOptions(page: OptionPageProps) {
  const { category, catalogue, selection, actions } = page;
  const labelOf = useOptionLabel();
  const shape = categoryRules[category].displayType === 'roundImage' ? 'circle' : 'square';
  const tabs = [...(catalogue.get(category)?.keys() ?? [])];
  const tab = selection.selectedSubCategories.get(category);
  const options = filterOptions(page);
  return (
    <>
      {tabs.length > 1 && (
        <SubCategoryTab category={category} tabs={tabs} selected={tab} actions={actions} />
      )}
      {tab === 'oddEye' && <OddEyeColors {...page} />}
      <TwoToneChoices {...page} />
      <AppCenteredGridView shape={shape}>
        {options.map((option) => (
          <GenerateAttributeImageItem
            key={option.promptId}
            image={option.explanatoryImage}
            label={labelOf(option)}
            shape={shape}
            margin={8}
            selected={isSelected(selection, option)}
            onTap={() => actions.tapOption(option)}
          />
        ))}
      </AppCenteredGridView>
    </>
  );
}
