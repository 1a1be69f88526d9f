import { type IPrintJob, ProductItem } from '@mobile/ondra-br-common-components';
import { XAlert, XBox, XModal } from '@team_tovi/kelpa';
import { jobProps } from './job-props';
import { jobProblem } from './print-jobs';

interface JobDetailsProps {
  job: IPrintJob;
  resend(): void;
  close(): void;
}

/** A label on its way to a printer, and what is wrong with it. */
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
        <ProductItem {...jobProps(job)} />
        {problem && <XAlert type="info" title={problem} />}
      </XBox>
    </XModal>
  );
}
