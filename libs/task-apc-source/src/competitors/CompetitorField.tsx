import { XFormItem, XSelect } from '@team_tovi/kelpa';
import { useState } from 'react';
import { useTaskAPC } from '../contexts/TaskAPCProvider';
import { CompetitorModal } from './CompetitorModal';

/** Whose prices are being collected. */
export function CompetitorField() {
  const { selectedCompetitor } = useTaskAPC();
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const options = selectedCompetitor
    ? [{ label: selectedCompetitor.description, value: selectedCompetitor._id }]
    : [];
  return (
    <>
      <XFormItem label="Selecione o concorrente (*)">
        <XSelect
          title="Selecione"
          options={options}
          value={selectedCompetitor?._id}
          onClick={() => setOpen(true)}
        />
      </XFormItem>
      {isOpen && (
        <CompetitorModal search={search} setSearch={setSearch} close={() => setOpen(false)} />
      )}
    </>
  );
}
