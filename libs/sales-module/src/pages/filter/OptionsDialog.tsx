import { XBox, XModal, XOptionRadioButton } from '@team_tovi/kelpa';
import type { VisionType } from '../../contexts/screen-contexts';
import { productTags } from '../../figures/tags';
import { useSales } from '../../state/use-sales';
import { type FilterFormProps, sectorNames } from './filter-form-props';
import { toggle } from './filter-rules';
import { type DialogKind, formatOption, optionsOf, titleOf, UFS } from './options';

/** The options of one filter. A tap counts at once, however the dialog is closed. */
export function OptionsDialog(props: FilterFormProps & { kind: DialogKind; close(): void }) {
  const { kind, ctx, openedWith, selected, change, close } = props;
  const sales = useSales();
  // Chosen tags stay on offer, even if no listed product carries them.
  const selectedTags = selected.tagsFilter.map((tag) => [tag, productTags[tag]]);
  const options = optionsOf(kind, ctx, sales, {
    sectors: sectorNames(props, sales.breadCrumbs),
    tags: { ...Object.fromEntries(selectedTags), ...openedWith.tags },
  });

  /** A state's key is its place in `UFS`, while the filter keeps its letters. */
  const isSelected = (key: number): boolean => {
    switch (kind) {
      case 'typeSale':
        return selected.salesType === key;
      case 'uf':
        return selected.ufs.includes(UFS[key] ?? '');
      case 'sectors':
        return selected.sectorFilter.includes(key);
      case 'tags':
        return selected.tagsFilter.includes(key);
      case 'visionType':
        return selected.visionType === key;
      case 'orderBy':
      case 'seeBy':
      case 'storeBy':
        return selected[kind] === key;
    }
  };

  const select = (key: number) => {
    switch (kind) {
      case 'typeSale':
        return change({ salesType: key });
      case 'uf':
        return change({ ufs: toggle(selected.ufs, UFS[key] ?? '').sort() });
      case 'sectors':
        return change({ sectorFilter: toggle(selected.sectorFilter, key) });
      case 'tags':
        return change({ tagsFilter: toggle(selected.tagsFilter, key) });
      case 'visionType':
        return change({ visionType: key as VisionType });
      case 'orderBy':
      case 'seeBy':
      case 'storeBy':
        return change({ [kind]: key });
    }
  };

  return (
    <XModal
      visible
      closable
      title={titleOf(kind, sales)}
      actions={[{ key: 'save', type: 'solid', text: sales._translate('SAVE') ?? '' }]}
      onActionClick={close}
      onClose={close}
    >
      <XBox gap="s">
        {options.map(([key, text]) => (
          <XOptionRadioButton
            key={key}
            label={formatOption(kind, text)}
            selected={isSelected(key)}
            onChange={() => select(key)}
          />
        ))}
      </XBox>
    </XModal>
  );
}
