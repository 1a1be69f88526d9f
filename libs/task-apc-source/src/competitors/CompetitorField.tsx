import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { XFormItem, XSelect } from '@team_tovi/kelpa';
import { useState } from 'react';
import { CompetitorModal } from './CompetitorModal';

interface CompetitorFieldProps {
  competitor?: ICompetitor;
  choose(competitor: ICompetitor): void;
}

/** Whose prices are being collected. */
export function CompetitorField({ competitor, choose }: CompetitorFieldProps) {
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const options = competitor ? [{ label: competitor.description, value: competitor._id }] : [];
  return (
    <>
      <XFormItem label="Selecione o concorrente (*)">
        <XSelect
          title="Selecione"
          options={options}
          value={competitor?._id}
          onClick={() => setOpen(true)}
        />
      </XFormItem>
      {isOpen && (
        <CompetitorModal
          current={competitor}
          choose={choose}
          search={search}
          setSearch={setSearch}
          close={() => setOpen(false)}
        />
      )}
    </>
  );
}
