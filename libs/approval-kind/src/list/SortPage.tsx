import { useNavigation } from '@mobile/feature-kit';
import {
  XBody,
  XBox,
  XButton,
  XFooter,
  XHeader,
  XOptionRadioButton,
  XPage,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { useKind } from '../kind/kind-context';
import { DEFAULT_ORDER, sortOptions } from '../rules/sort-approvals';
import { localize } from '../texts/localize';

export function SortPage() {
  const { settings, state, setState } = useKind();
  const { back } = useNavigation();
  const [orderBy, setOrderBy] = useState(state.orderBy);
  return (
    <XPage>
      <XHeader title={localize('ORDER_BY')} onBack={() => void back()} sticky />
      <XBody>
        <XBox gap="m">
          {sortOptions(settings.sortFields).map(({ value, label }) => (
            <XOptionRadioButton
              key={value}
              label={label}
              selected={value === orderBy}
              // A second tap takes the choice back.
              onChange={() => setOrderBy(value === orderBy ? DEFAULT_ORDER : value)}
            />
          ))}
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          type="solid"
          size="xl"
          text={localize('STORE_ORDER_BY')}
          onClick={() => {
            setState({ orderBy });
            void back();
          }}
        />
      </XFooter>
    </XPage>
  );
}
