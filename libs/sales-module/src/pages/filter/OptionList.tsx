import { XBox, XModal, XOptionRadioButton } from '@team_tovi/kelpa';
import type { VisionType } from '../../contexts/screen-contexts';
import { productTags } from '../../figures/tags';
import { useSales } from '../../state/use-sales';
import { type ChoicesProps, sectorNames } from './choices-props';
import { toggle } from './filter-rules';
import { type ListKind, optionsOf, optionText, titleOf, UFS } from './options';

/** The dialog with the options of one filter. A tap counts at once, however the dialog is closed. */
export function OptionList(props: ChoicesProps & { kind: ListKind; close(): void }) {
  const { kind, ctx, handed, chosen, change, close } = props;
  const sales = useSales();
  const chosenTags = chosen.tagsFilter.map((tag) => [tag, productTags[tag]]);
  const options = optionsOf(kind, ctx, sales, {
    sectors: sectorNames(handed, chosen, sales.breadCrumbs),
    tags: { ...Object.fromEntries(chosenTags), ...handed.tags },
  });

  const isChosen = (key: number): boolean => {
    switch (kind) {
      case 'typeSale':
        return chosen.salesType === key;
      case 'uf':
        return chosen.ufs.includes(UFS[key] ?? '');
      case 'sectors':
        return chosen.sectorFilter.includes(key);
      case 'tags':
        return chosen.tagsFilter.includes(key);
      case 'visionType':
        return chosen.visionType === key;
      default:
        return (chosen[kind] ?? 1) === key;
    }
  };

  const choose = (key: number) => {
    switch (kind) {
      case 'typeSale':
        return change({ salesType: key });
      case 'uf':
        return change({ ufs: toggle(chosen.ufs, UFS[key] ?? '').sort() });
      case 'sectors':
        return change({ sectorFilter: toggle(chosen.sectorFilter, key) });
      case 'tags':
        return change({ tagsFilter: toggle(chosen.tagsFilter, key) });
      case 'visionType':
        return change({ visionType: key as VisionType });
      default:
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
            label={optionText(kind, text)}
            selected={isChosen(key)}
            onChange={() => choose(key)}
          />
        ))}
      </XBox>
    </XModal>
  );
}
