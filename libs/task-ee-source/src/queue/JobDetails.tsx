import { type IPrintJob, ProductItem } from '@mobile/ondra-br-common-components';
import { XAlert, XBox, XModal } from '@team_tovi/kelpa';
import { aboutJob } from './about-job';
import { jobProblem } from './print-jobs';

interface JobDetailsProps {
  job: IPrintJob;
  resend(): void;
  close(): void;
}

/** What holds up a label on its way to a printer. */
export function JobDetails({ job, resend, close }: JobDetailsProps) {
  const problem = jobProblem(job);
  return (
    <XModal
      visible
      title="Detalhes da Etiqueta"
      actions={[
        { key: 'resend', text: 'Reenviar', type: 'solid' },
        { key: 'back', text: 'Voltar', type: 'outline' },
      ]}
      onActionClick={(key) => {
        close();
        if (key === 'resend') resend();
      }}
      onClose={close}
    >
      <XBox gap="m">
        <ProductItem {...aboutJob(job)} />
        {problem && <XAlert type="info" title={problem} />}
      </XBox>
    </XModal>
  );
}
