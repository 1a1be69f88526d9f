import { FileCard, LoadFailed, useFetch } from '@mobile/feature-kit';
import { XSkeleton } from '@team_tovi/kelpa';
import { useKind } from '../kind/kind-context';
import { textOf } from '../rules/formats';
import { localize } from '../texts/localize';
import { type ApprovalAttachment, openAttachment } from './open-attachment';

export function Attachments({ approval }: { approval: object }) {
  const { source, detail } = useKind().settings;
  const {
    data: files,
    isLoading,
    hasFailed,
    refetch,
  } = useFetch({
    queryKey: ['files', detail, approval],
    async queryFn({ readFrom }) {
      // Throws when the call fails. Without a list in the answer, there are no files.
      const { data } = (detail && (await readFrom(detail).getFiles?.(approval))) ?? {};
      return (Array.isArray(data) ? data.filter(Boolean) : []) as ApprovalAttachment[];
    },
  });
  if (isLoading) return <XSkeleton type="image" size="l" width="xl" />;
  if (hasFailed) return <LoadFailed title={localize('ERROR_FILES')} onRetry={refetch} />;
  return files?.map((file, at) => (
    <FileCard
      // biome-ignore lint/suspicious/noArrayIndexKey: nothing else is sure to tell files apart
      key={at}
      name={textOf(file.fileName) || localize('LABEL_FILE')}
      open={() => {
        source.logEvent('open_file');
        return openAttachment(file, source);
      }}
    />
  ));
}
