import { useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { EmptyList } from '@mobile/task-kind';
import { XBody, XBox, XHeader, XPage } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { useTaskMUH } from '../contexts/water-meter';

interface MeterPageProps {
  /** Says what the page is for: "Tarefa" or "Aprovação". */
  tag: string;
  isEmpty: boolean;
  children: ReactNode;
  footer: ReactNode;
}

/** A page about one reading. Without a reading, it says that nothing is left to do. */
export function MeterPage({ tag, isEmpty, children, footer }: MeterPageProps) {
  const { storeName: storeId = '' } = useProfile();
  const { tasksMissing } = useTaskMUH();
  return (
    <XPage>
      <XHeader
        sticky
        title="Medição de uso hídrico"
        tags={[storeId, tag].map((text) => ({ type: 'text', text }))}
        onBack={useGoBack()}
      />
      {isEmpty ? (
        <EmptyList missing={tasksMissing} />
      ) : (
        <>
          <XBody>
            <XBox gap="l">{children}</XBox>
          </XBody>
          {footer}
        </>
      )}
    </XPage>
  );
}
