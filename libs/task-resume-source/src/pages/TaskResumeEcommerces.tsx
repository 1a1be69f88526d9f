import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { origin2Desc } from '@mobile/ondra-br-common-components';
import { XHeader, XPage } from '@team_tovi/kelpa';
import { Navigate } from 'react-router-dom';
import { PendingLine } from '../components/PendingLine';
import { Sections } from '../components/Sections';
import { useResume } from '../contexts/resume';
import { useEcommerces } from '../contexts/use-sections';

export function TaskResumeEcommerces() {
  const { currentTask } = useResume();
  // After a reload no kind is chosen.
  return currentTask.activeType ? <Ecommerces /> : <Navigate to="/menu/task/resume" replace />;
}

/** The online channels whose orders lack something. */
function Ecommerces() {
  const { setCurrentTask } = useResume();
  const { sections: channels, total, hasFailed, refetch } = useEcommerces();
  const { push } = useNavigation();
  return (
    <XPage>
      <XHeader
        title="Alerta de Ruptura de E-commerce"
        subtitle="Resumo de Tarefas"
        onBack={useGoBack()}
      >
        <PendingLine count={total} />
      </XHeader>
      <Sections
        sections={channels}
        hasFailed={hasFailed}
        onRetry={refetch}
        titleOf={(code) => origin2Desc(code) ?? code}
        onOpen={(activeEcommerce) => {
          setCurrentTask({ activeType: 'are', activeEcommerce });
          push('/menu/task/resume/sections');
        }}
      />
    </XPage>
  );
}
