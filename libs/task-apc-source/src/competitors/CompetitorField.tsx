import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { XFormItem, XSelect } from '@team_tovi/kelpa';
import { useState } from 'react';
import { CompetitorModal } from './CompetitorModal';

interface CompetitorFieldProps {
  competitor?: ICompetitor;
  onChange(competitor: ICompetitor): void;
  /** Kept by the page, because this field isn't there while another tab or the camera is open. */
  search: string;
  setSearch(text: string): void;
}

/** A tap opens the dialog to choose another competitor. */
export function CompetitorField({ competitor, ...dialog }: CompetitorFieldProps) {
  const [isOpen, setOpen] = useState(false);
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
      {isOpen && <CompetitorModal {...dialog} current={competitor} close={() => setOpen(false)} />}
    </>
  );
}
