import { LoadFailed, useAnswer } from '@mobile/feature-kit';
import { XBox, XCard, XIcon, XSkeleton, XText } from '@team_tovi/kelpa';
import { useCallback } from 'react';
import { useApproval } from '../kind/kind-context';
import { textOf } from '../rules/formats';
import { type ApprovalAttachment, openAttachment } from './open-attachment';

/** The files that came with a document. */
export function Attachments({ approval }: { approval: object }) {
  const { approvals, detail } = useApproval().settings;
  const getFiles = useCallback(async () => {
    const { data } = (await detail?.getFiles?.(approval)) ?? {};
    return (Array.isArray(data) ? data.filter(Boolean) : []) as ApprovalAttachment[];
  }, [detail, approval]);
  const { answer: files, isComing, hasFailed, load } = useAnswer(getFiles);
  if (isComing) return <XSkeleton type="image" size="l" width="xl" />;
  if (hasFailed) return <LoadFailed title="Não foi possível carregar os anexos" load={load} />;
  return files?.map((file, at) => (
    <XCard
      // biome-ignore lint/suspicious/noArrayIndexKey: nothing else is sure to tell files apart
      key={at}
      onClick={() => {
        approvals.report('open_file');
        void openAttachment(file, approvals.getFileStream);
      }}
    >
      <XBox orientation="horizontal" horizontalAlign="between" verticalAlign="center" gap="m">
        <XText fontSize={10} weight="bold">
          {textOf(file.fileName)}
        </XText>
        <XIcon name="download-outline" size="s" />
      </XBox>
    </XCard>
  ));
}
